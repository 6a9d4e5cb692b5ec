using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider's shape in the simulation.</summary>
internal sealed class ColliderShape(Collider collider) : RigidBodyShape
{
    private Vector3 _half = new(0.5f);
    private float _radius;
    private Vector3 _offset;
    private Quaternion _rotation = Quaternion.Identity;
    private bool _isCentered = true;

    public Collider Collider => collider;

    /// <summary>Copied from the collider, so that rejecting a candidate pair reads no other object.</summary>
    public bool IsTrigger { get; } = collider.IsTrigger;

    /// <summary>The collider's layer at the last sync, copied for the same reason.</summary>
    public int Layer { get; set; }

    /// <summary>The center, relative to the body's transform.</summary>
    public Vector3 At { get; private set; }

    public float Volume { get; private set; } = 1;

    /// <summary>Sets the form, given relative to the body's transform; returns false if it is unchanged.</summary>
    public bool Take(in ColliderForm form)
    {
        if (form.Half == _half && form.Radius == _radius && form.Center == At && form.Rotation == _rotation)
            return false;
        (_half, _radius, At, _rotation) = (form.Half, form.Radius, form.Center, form.Rotation);
        Volume = CylinderVolume(out var caps) + caps;
        return true;
    }

    /// <summary>Sets the body's center of mass, which is the origin of the shape in the simulation.</summary>
    public void SetCenterOfMass(Vector3 centerOfMass)
    {
        _offset = At - centerOfMass;
        _isCentered = _offset == Vector3.Zero && _rotation == Quaternion.Identity;
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 searchDirection = direction;
        if (_isCentered)
        {
            result = Support(searchDirection);
            return;
        }
        var point = Support(Vector3.Transform(searchDirection, Quaternion.Conjugate(_rotation)));
        result = Vector3.Transform(point, _rotation) + _offset;
    }

    public override void GetCenter(out JVector point) => point = _offset;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        Quaternion rotation = orientation;
        var extent = Bounds.Reach(_half, rotation * _rotation) + new Vector3(_radius);
        var center = (Vector3)position + Vector3.Transform(_offset, rotation);
        box = new JBoundingBox(center - extent, center + extent);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        if (_radius > 0 && _half != Vector3.Zero)
            return base.LocalRayCast(origin, direction, out normal, out lambda);
        var inverseRotation = Quaternion.Conjugate(_rotation);
        var rayOrigin = Vector3.Transform((Vector3)origin - _offset, inverseRotation);
        var rayDirection = Vector3.Transform((Vector3)direction, inverseRotation);
        var hits =
            _radius > 0
                ? RaySphere(rayOrigin, rayDirection, out var localNormal, out lambda)
                : RayBox(rayOrigin, rayDirection, out localNormal, out lambda);
        normal = Vector3.Transform(localNormal, _rotation);
        return hits;
    }

    /// <summary>At unit density, relative to the center of mass. Triggers have no mass.</summary>
    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        com = _offset;
        (inertia, mass) = (JSymmetricMatrix.Zero, 0);
        if (collider.IsTrigger)
            return;
        mass = Volume;
        Vector3 diagonal;
        if (_radius > 0)
        {
            var cylinder = CylinderVolume(out var caps);
            var (r, length) = (_radius * _radius, _half.Y * 2);
            var across =
                cylinder * (length * length / 12 + r / 4)
                + caps * (0.4f * r + length * length / 4 + 0.375f * length * _radius);
            diagonal = new Vector3(across, cylinder * r / 2 + caps * 0.4f * r, across);
        }
        else
        {
            var squares = _half * _half;
            diagonal = new Vector3(squares.Y + squares.Z, squares.X + squares.Z, squares.X + squares.Y) * (mass / 3);
        }
        var rotated = JSymmetricMatrix.Transform(
            JSymmetricMatrix.CreateScale(diagonal),
            JMatrix.CreateFromQuaternion(_rotation)
        );
        var parallelAxis = JSymmetricMatrix.Identity * _offset.LengthSquared() - JSymmetricMatrix.Outer(_offset);
        inertia = rotated + parallelAxis * mass;
    }

    private Vector3 Support(Vector3 searchDirection)
    {
        var corner = Vector3.CopySign(_half, searchDirection);
        if (_radius == 0)
            return corner;
        var length = searchDirection.Length();
        return length > 0 ? corner + searchDirection * (_radius / length) : corner;
    }

    /// <summary>The volumes of a capsule's cylinder and caps; for a box, the first is its whole volume.</summary>
    private float CylinderVolume(out float caps)
    {
        caps = 4 / 3f * MathF.PI * _radius * _radius * _radius;
        return _radius > 0 ? MathF.PI * _radius * _radius * _half.Y * 2 : 8 * _half.X * _half.Y * _half.Z;
    }

    private bool RaySphere(Vector3 rayOrigin, Vector3 rayDirection, out Vector3 normal, out float lambda)
    {
        (normal, lambda) = (Vector3.Zero, 0);
        var outside = rayOrigin.LengthSquared() - _radius * _radius;
        if (outside <= 0)
            return true;
        var (a, b) = (rayDirection.LengthSquared(), Vector3.Dot(rayOrigin, rayDirection));
        var discriminant = b * b - a * outside;
        if (discriminant < 0 || b >= 0 || a == 0)
            return false;
        lambda = (-b - MathF.Sqrt(discriminant)) / a;
        normal = (rayOrigin + rayDirection * lambda) / _radius;
        return true;
    }

    private bool RayBox(Vector3 rayOrigin, Vector3 rayDirection, out Vector3 normal, out float lambda)
    {
        normal = Vector3.Zero;
        var (enter, exit, axis) = (0f, float.PositiveInfinity, -1);
        for (var i = 0; i < 3; i++)
        {
            if (rayDirection[i] == 0)
            {
                if (MathF.Abs(rayOrigin[i]) > _half[i])
                {
                    lambda = 0;
                    return false;
                }
                continue;
            }
            var near = (-MathF.CopySign(_half[i], rayDirection[i]) - rayOrigin[i]) / rayDirection[i];
            exit = Math.Min(exit, near + 2 * _half[i] / MathF.Abs(rayDirection[i]));
            if (near > enter)
                (enter, axis) = (near, i);
        }
        lambda = enter;
        if (enter > exit || exit < 0)
            return false;
        if (axis >= 0)
            normal[axis] = -MathF.Sign(rayDirection[axis]);
        return true;
    }
}
