namespace Engine;

/// <summary>A rounded low-poly part. The transform's scale stretches its size, but not its rounding.</summary>
public sealed class Block : Renderer
{
    [Serialized]
    private Vector3 _size = Vector3.One;

    /// <summary>Above half the width it draws a point, as for horns and hat tips.</summary>
    [Serialized]
    private float _radius;

    /// <summary>Lets the rounding grow with the scale, for what must keep its shape at any size.</summary>
    [Serialized]
    private bool _scalesRadius;

    [Serialized]
    private Color _color = Color.White;

    /// <summary>Light of its own, in its colour; 1 looks like a lamp.</summary>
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
        var place = Transform;
        ref var part = ref parts.Add();
        var scale = place.LossyScale;
        part.Place(place.Position, place.Rotation, _size * scale, _scalesRadius ? _radius * scale.X : _radius);
        part.Paint(DrawnMaterial, _color, _glow);
        part.CastsShadow = CastsShadow;
    }
}
