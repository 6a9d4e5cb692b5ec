/*
 * Describes a capsule to the physics code as a line segment inflated by a radius. Form builds it
 * along Y, rotates it onto the chosen axis and applies the world scale; the setters go through
 * Set, which marks the shape for an update.
 */
namespace Engine;

/// <summary>A capsule collider along one of the object's axes.</summary>
public sealed class CapsuleCollider : Collider
{
    /// <summary>In meters, before the transform's scale.</summary>
    [Serialized]
    private float _radius = 0.5f;

    /// <summary>In meters, including both caps, before the transform's scale.</summary>
    [Serialized]
    private float _height = 2;

    [Serialized]
    private Axis _axis = Axis.Y;

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, MathUtil.Finite(value, _radius));
    }

    /// <summary>The total height, including both caps.</summary>
    public float Height
    {
        get => _height;
        set => Set(ref _height, MathUtil.Finite(value, _height));
    }

    internal override ColliderForm Form
    {
        get
        {
            var scale = Transform.LossyScale;
            var size = Vector3.Abs(scale);
            // The larger of the two crosswise scales is used, because the cross-section must stay
            // round.
            var (along, across, rotation) = _axis switch
            {
                Axis.X => (
                    size.X,
                    Math.Max(size.Y, size.Z),
                    Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2)
                ),
                Axis.Z => (
                    size.Z,
                    Math.Max(size.X, size.Y),
                    Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2)
                ),
                _ => (size.Y, Math.Max(size.X, size.Z), Quaternion.Identity),
            };
            var radius = Math.Max(MathF.Abs(_radius) * across, PhysicsWorld.Thinnest);
            // Half the segment without its caps. Radius 0.5 and height 2 at scale (1, 3, 2) along
            // Y give radius 1 and half 2, so 6 in total. A height below the diameter gives 0, a
            // sphere.
            var half = Math.Max(0, MathF.Abs(_height) * along / 2 - radius);
            return new ColliderForm(Center * scale, rotation, new Vector3(0, half, 0), radius);
        }
    }
}
