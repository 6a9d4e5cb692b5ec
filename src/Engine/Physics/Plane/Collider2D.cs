namespace Engine;

/// <summary>A box of the plane.</summary>
public sealed class Collider2D : Component
{
    [Serialized]
    private bool _isTrigger;

    [Serialized]
    private Vector2 _offset;

    [Serialized]
    private Vector2 _size = Vector2.One;

    public bool IsTrigger
    {
        get => _isTrigger;
        set => _isTrigger = value;
    }

    public Vector2 Offset
    {
        get => _offset;
        set => _offset = value;
    }

    public Vector2 Size
    {
        get => _size;
        set => _size = value;
    }

    public Rigidbody2D? AttachedRigidbody => GetComponentInParent<Rigidbody2D>(includeInactive: true);

    /// <summary>The point itself when it lies inside.</summary>
    public Vector2 ClosestPoint(Vector2 point)
    {
        var local = Transform.InverseTransformPoint(new Vector3(point, Transform.Position.Z));
        var near = Vector2.Clamp(new Vector2(local.X, local.Y), _offset - _size / 2, _offset + _size / 2);
        var found = Transform.TransformPoint(new Vector3(near, 0));
        return new Vector2(found.X, found.Y);
    }
}
