namespace Engine;

/// <summary>Something drawn on a canvas, in its object's area.</summary>
[RequiresRectTransform]
public abstract class Graphic : Component
{
    [Serialized]
    private Color _color = Color.White;

    /// <summary>Whether pointers meet it; otherwise they go through.</summary>
    [Serialized]
    private bool _raycastTarget = true;

    public Color Color
    {
        get => _color;
        set => _color = value;
    }

    public bool RaycastTarget
    {
        get => _raycastTarget;
        set => _raycastTarget = value;
    }

    /// <summary>Drawn only where the mask above it hides everything else.</summary>
    protected internal virtual bool InvertsMask => false;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Draws into the area; the painter counts from its upper left corner, y down.</summary>
    protected internal abstract void Paint(UiPaint paint, Vector2 size);
}
