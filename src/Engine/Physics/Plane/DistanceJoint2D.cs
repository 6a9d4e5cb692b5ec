using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Keeps the anchor at its authored distance from the connected body, or else from the world origin.</summary>
public sealed class DistanceJoint2D : Joint
{
    private protected override void Build(Vector3 anchor, Vector3 axis)
    {
        var other = Alive(ConnectedBody) ? ConnectedBody.Position : Vector3.Zero;
        Add<DistanceLimit>().Initialize(anchor, other with { Z = anchor.Z });
    }
}
