namespace Engine;

/// <summary>A box or circle in the xy plane. It touches only other 2D colliders, and 3D queries don't find it.</summary>
public sealed class Collider2D : Collider
{
    // The shape is a long prism, so that objects which are layered along z still touch.
    private const float HalfDepth = 10;

    /// <summary>Defaults to the size of the <see cref="Block"/> on the same object.</summary>
    [Serialized]
    private Vector2 _size;

    /// <summary>Above 0, the collider is a circle.</summary>
    [Serialized]
    private float _radius;

    public Vector2 Size
    {
        get => _size != Vector2.Zero ? _size : GetComponent<Block>()?.Size.AsVector2() ?? Vector2.One;
        set => Set(ref _size, MathUtil.Finite(value, _size));
    }

    internal override ColliderForm Form
    {
        get
        {
            var scale = Transform.LossyScale;
            var stretch = Vector2.Abs(scale.AsVector2());
            var half =
                _radius > 0
                    ? Vector2.Zero
                    : Vector2.Max(Vector2.Abs(Size) * stretch / 2, new Vector2(PhysicsWorld.Thinnest));
            var radius = _radius > 0 ? Math.Max(_radius * Math.Max(stretch.X, stretch.Y), PhysicsWorld.Thinnest) : 0;
            return new ColliderForm(Center * scale, Quaternion.Identity, new Vector3(half, HalfDepth), radius);
        }
    }
}
