namespace Engine;

/// <summary>Clips its descendants to a rounded rectangle, or cuts the rectangle out of them.</summary>
[RequiresRectTransform]
public sealed class Mask : Component
{
    /// <summary>The corner radius, in canvas units.</summary>
    [Serialized]
    private float _radius;

    [Serialized]
    private float _inset;

    /// <summary>Hides what is inside the rect instead of what is outside.</summary>
    [Serialized]
    private bool _cutsOut;

    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    /// <summary>The distance between the rect's edge and the clip edge, in canvas units.</summary>
    public float Inset
    {
        get => _inset;
        set => _inset = value;
    }

    public bool CutsOut
    {
        get => _cutsOut;
        set => _cutsOut = value;
    }
}
