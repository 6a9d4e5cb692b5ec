namespace Engine;

/// <summary>A sphere collider; a non-uniform scale uses its largest axis.</summary>
public sealed class SphereCollider : Collider
{
    /// <summary>In meters, before the transform's scale.</summary>
    [Serialized]
    private float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, MathUtil.Finite(value, _radius));
    }

    internal override ColliderForm Form
    {
        get
        {
            var scale = Transform.LossyScale;
            var size = Vector3.Abs(scale);
            var radius = MathF.Abs(_radius) * Math.Max(size.X, Math.Max(size.Y, size.Z));
            return new ColliderForm(
                Center * scale,
                Quaternion.Identity,
                Vector3.Zero,
                Math.Max(radius, PhysicsWorld.Thinnest)
            );
        }
    }
}
