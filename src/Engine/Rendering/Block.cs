namespace Engine;

/// <summary>A rounded low-poly box. The transform's scale affects its size but not its corner radius.</summary>
public sealed class Block : Renderer
{
    /// <summary>In meters, before the transform's scale.</summary>
    [Serialized]
    private Vector3 _size = Vector3.One;

    /// <summary>The corner radius. Above half the width the box tapers to a point, for horns and hat tips.</summary>
    [Serialized]
    private float _radius;

    /// <summary>Scales the radius with the transform, so that the shape stays the same at any size.</summary>
    [Serialized]
    private bool _scalesRadius;

    /// <summary>Applies unless the material has a color of its own.</summary>
    [Serialized]
    private Color _color = Color.White;

    /// <summary>Emission in the block's own color; 1 looks like a lamp.</summary>
    [Serialized]
    private float _glow;

    public Vector3 Size
    {
        get => _size;
        set => _size = value;
    }

    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    public Color Color
    {
        get => _color;
        set => _color = value;
    }

    public float Glow
    {
        get => _glow;
        set => _glow = value;
    }

    public override Bounds Bounds => new Bounds(Vector3.Zero, _size).Transformed(Transform);

    internal override void AddParts(PartList parts)
    {
        var transform = Transform;
        ref var part = ref parts.Add();
        var scale = transform.LossyScale;
        part.SetPose(
            transform.Position,
            transform.Rotation,
            _size * scale,
            _scalesRadius ? _radius * scale.X : _radius
        );
        part.Paint(DrawnMaterial, _color, _glow);
        part.CastsShadow = CastsShadow;
    }
}
