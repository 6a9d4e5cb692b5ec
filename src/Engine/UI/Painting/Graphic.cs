namespace Engine;

/// <summary>Something drawn on a canvas, in its object's area.</summary>
[NeedsArea]
public abstract class Graphic : Component
{
    [Serialized]
    private Color _colour = Color.White;

    /// <summary>Whether pointers meet it; otherwise they go through.</summary>
    [Serialized]
    private bool _raycastTarget = true;

    public Color Colour
    {
        get => _colour;
        set => _colour = value;
    }

    public bool RaycastTarget
    {
        get => _raycastTarget;
        set => _raycastTarget = value;
    }

    public RectTransform Area => (RectTransform)Transform;

    /// <summary>Draws into the area; the painter counts from its upper left corner, y down.</summary>
    protected internal abstract void Paint(UiPaint paint, Vector2 size);
}
