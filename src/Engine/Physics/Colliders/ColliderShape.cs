using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider as the simulation sees it.</summary>
internal sealed class ColliderShape(Collider collider) : RigidBodyShape
{
    private Vector3 _half = new(0.5f);
    private float _radius;
    private Vector3[]? _points;
    private Vector3 _offset;
    private Quaternion _turn = Quaternion.Identity;
    private bool _isCentered = true;

    public Collider Collider => collider;

    /// <summary>Centre in the frame of the body's transform.</summary>
    public Vector3 At { get; private set; }

    public float Volume { get; private set; } = 1;

    /// <summary>Takes a form that stands in the frame of the body's transform; false when nothing is new.</summary>
    public bool Take(in ColliderForm form, Vector3[]? points)
    {
        if (
            form.Half == _half
            && form.Radius == _radius
            && form.Center == At
            && form.Turn == _turn
            && ReferenceEquals(points, _points)
        )
            return false;
        (_half, _radius, At, _turn, _points) = (form.Half, form.Radius, form.Center, form.Turn, points);
        Volume = Cylinder(out var ends) + ends;
        return true;
    }

    /// <summary>Tells where the body has its centre of mass, from which the simulation measures.</summary>
    public void MeasureFrom(Vector3 centerOfMass)
    {
        _offset = At - centerOfMass;
        _isCentered = _offset == Vector3.Zero && _turn == Quaternion.Identity;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        if (_isCentered)
        {
            result = Farthest(towards);
            return;
        }
        var point = Farthest(Vector3.Transform(towards, Quaternion.Conjugate(_turn)));
        result = Vector3.Transform(point, _turn) + _offset;
    }

    public override void GetCenter(out JVector point) => point = _offset;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        if (_points is not null)
        {
            base.CalculateBoundingBox(orientation, position, out box);
            return;
        }
        Quaternion rotation = orientation;
        var reach = Bounds.Reach(_half, rotation * _turn) + new Vector3(_radius);
        var center = (Vector3)position + Vector3.Transform(_offset, rotation);
        box = new JBoundingBox(center - reach, center + reach);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        if (_points is not null || (_radius > 0 && _half != Vector3.Zero))
            return base.LocalRayCast(origin, direction, out normal, out lambda);
        var back = Quaternion.Conjugate(_turn);
        var from = Vector3.Transform((Vector3)origin - _offset, back);
        var along = Vector3.Transform((Vector3)direction, back);
        var hits =
            _radius > 0 ? RaySphere(from, along, out var side, out lambda) : RayBox(from, along, out side, out lambda);
        normal = Vector3.Transform(side, _turn);
        return hits;
    }

    /// <summary>At unit density, measured from the centre of mass. Triggers weigh nothing.</summary>
    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        com = _offset;
        (inertia, mass) = (JSymmetricMatrix.Zero, 0);
        if (collider.IsTrigger)
            return;
        mass = Volume;
        Vector3 own;
        if (_radius > 0)
        {
            var tube = Cylinder(out var ends);
            var (r, length) = (_radius * _radius, _half.Y * 2);
            var across =
                tube * (length * length / 12 + r / 4)
                + ends * (0.4f * r + length * length / 4 + 0.375f * length * _radius);
            own = new Vector3(across, tube * r / 2 + ends * 0.4f * r, across);
        }
        else
        {
            var squares = _half * _half;
            own = new Vector3(squares.Y + squares.Z, squares.X + squares.Z, squares.X + squares.Y) * (mass / 3);
        }
        var turned = JSymmetricMatrix.Transform(JSymmetricMatrix.CreateScale(own), JMatrix.CreateFromQuaternion(_turn));
        var apart = JSymmetricMatrix.Identity * _offset.LengthSquared() - JSymmetricMatrix.Outer(_offset);
        inertia = turned + apart * mass;
    }

    private Vector3 Farthest(Vector3 towards)
    {
        if (_points is not null)
            return FarthestPoint(towards);
        var corner = Vector3.CopySign(_half, towards);
        if (_radius == 0)
            return corner;
        var length = towards.Length();
        return length > 0 ? corner + towards * (_radius / length) : corner;
    }

    private Vector3 FarthestPoint(Vector3 towards)
    {
        var (best, reach) = (Vector3.Zero, float.NegativeInfinity);
        foreach (var point in _points!)
        {
            var far = Vector3.Dot(point, towards);
            if (far > reach)
                (best, reach) = (point, far);
        }
        return best;
    }

    /// <summary>Volumes of a capsule's tube and of its ends; for a box, all is tube.</summary>
    private float Cylinder(out float ends)
    {
        ends = 4 / 3f * MathF.PI * _radius * _radius * _radius;
        return _radius > 0 ? MathF.PI * _radius * _radius * _half.Y * 2 : 8 * _half.X * _half.Y * _half.Z;
    }

    private bool RaySphere(Vector3 from, Vector3 along, out Vector3 normal, out float lambda)
    {
        (normal, lambda) = (Vector3.Zero, 0);
        var outside = from.LengthSquared() - _radius * _radius;
        if (outside <= 0)
            return true;
        var (a, b) = (along.LengthSquared(), Vector3.Dot(from, along));
        var root = b * b - a * outside;
        if (root < 0 || b >= 0 || a == 0)
            return false;
        lambda = (-b - MathF.Sqrt(root)) / a;
        normal = (from + along * lambda) / _radius;
        return true;
    }

    private bool RayBox(Vector3 from, Vector3 along, out Vector3 normal, out float lambda)
    {
        normal = Vector3.Zero;
        var (enter, leave, axis) = (0f, float.PositiveInfinity, -1);
        for (var i = 0; i < 3; i++)
        {
            if (along[i] == 0)
            {
                if (MathF.Abs(from[i]) > _half[i])
                {
                    lambda = 0;
                    return false;
                }
                continue;
            }
            var near = (-MathF.CopySign(_half[i], along[i]) - from[i]) / along[i];
            leave = Math.Min(leave, near + 2 * _half[i] / MathF.Abs(along[i]));
            if (near > enter)
                (enter, axis) = (near, i);
        }
        lambda = enter;
        if (enter > leave || leave < 0)
            return false;
        if (axis >= 0)
            normal[axis] = -MathF.Sign(along[axis]);
        return true;
    }
}
