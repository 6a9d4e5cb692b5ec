using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The tightest skin around some points, without hollows.</summary>
public sealed class HullCollider : Collider
{
    [Serialized]
    private Vector3[] _points = [];

    private Vector3[] _scaled = [];
    private Vector3 _scaledBy;

    /// <summary>Corners in the object's own space; the array is taken as it is.</summary>
    public Vector3[] Corners
    {
        get => _points;
        set
        {
            _scaledBy = Vector3.Zero;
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

    /// <summary>Kept until the scale changes, so that the simulation sees whether they are new.</summary>
    internal override Vector3[] Points
    {
        get
        {
            var scale = Transform.LossyScale;
            if (scale == _scaledBy)
                return _scaled;
            _scaledBy = scale;
            return _scaled = Array.ConvertAll(_points, point => point * scale);
        }
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        var shape = new ColliderShape(this);
        shape.Take(Form with { Center = Vector3.Zero }, Points);
        var at = Transform.TransformPoint(Center);
        var isApart = NarrowPhase.Distance(
            shape,
            SupportPrimitives.CreatePoint(),
            Transform.Rotation,
            JQuaternion.Identity,
            at,
            point,
            out var nearest,
            out _,
            out _,
            out _
        );
        return isApart ? nearest : point;
    }
}
