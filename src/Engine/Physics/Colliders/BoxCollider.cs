namespace Engine;

/// <summary>A box collider; without its own size it uses that of the <see cref="Block"/> on the same object.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>In meters, before the transform's scale.</summary>
    [Serialized]
    private Vector3 _size;

    public Vector3 Size
    {
        get => _size != Vector3.Zero ? _size : GetComponent<Block>()?.Size ?? Vector3.One;
        set => Set(ref _size, MathUtil.Finite(value, _size));
    }

    internal override ColliderForm Form
    {
        get
        {
            var scale = Transform.LossyScale;
            var half = Vector3.Max(Vector3.Abs(Size * scale) / 2, new Vector3(PhysicsWorld.Thinnest));
            return new ColliderForm(Center * scale, Quaternion.Identity, half, 0);
        }
    }
}
