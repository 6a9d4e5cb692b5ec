namespace Engine;

/// <summary>Cuts what lies below its object to a rounded rectangle, or cuts the rectangle out of it.</summary>
[RequiresRectTransform]
public sealed class Mask : Component
{
    [Serialized]
    private float _radius;

    [Serialized]
    private float _inset;

    [Serialized]
    private bool _cutsOut;

    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    /// <summary>Units between the area's edge and the cut.</summary>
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
