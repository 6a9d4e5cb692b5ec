using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The convex hull of a set of points.</summary>
public sealed class HullCollider : Collider
{
    [Serialized]
    private Vector3[] _points = [];

    private Vector3[] _scaled = [];
    private Vector3 _cachedScale;

    /// <summary>The vertices in local space; the array is not copied.</summary>
    public Vector3[] Corners
    {
        get => _points;
        set
        {
            _cachedScale = Vector3.Zero;
            Set(ref _points, value);
        }
    }

    internal override ColliderForm Form
    {
        get
        {
            var half = new Vector3(PhysicsWorld.Thinnest);
            foreach (var point in Points)
                half = Vector3.Max(half, Vector3.Abs(point));
            return new ColliderForm(Center * Transform.LossyScale, Quaternion.Identity, half, 0);
        }
    }

    /// <summary>Cached until the scale changes, so that the simulation can detect a change by reference.</summary>
    internal override Vector3[] Points
    {
        get
        {
            var scale = Transform.LossyScale;
            if (scale == _cachedScale)
                return _scaled;
            _cachedScale = scale;
            return _scaled = Array.ConvertAll(_points, point => point * scale);
        }
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        var shape = new ColliderShape(this);
        shape.Take(Form with { Center = Vector3.Zero }, Points);
        var center = Transform.TransformPoint(Center);
        var isOutside = NarrowPhase.Distance(
            shape,
            SupportPrimitives.CreatePoint(),
            Transform.Rotation,
            JQuaternion.Identity,
            center,
            point,
            out var nearest,
            out _,
            out _,
            out _
        );
        return isOutside ? nearest : point;
    }
}
