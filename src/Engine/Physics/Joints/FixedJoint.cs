/*
 * Pins the anchor with a ball socket and locks relative rotation with a fixed angle.
 */
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Locks all relative motion.</summary>
public class FixedJoint : Joint
{
    private protected override void Build(Vector3 anchor, Vector3 axis)
    {
        Add<BallSocket>().Initialize(anchor);
        Add<FixedAngle>().Initialize();
    }
}
