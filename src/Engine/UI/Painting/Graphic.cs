namespace Engine;

/// <summary>The base of components that draw on a canvas, inside their rect.</summary>
[RequiresRectTransform]
public abstract class Graphic : Component
{
    /// <summary>Tints sprites, and fills everything else.</summary>
    [Serialized]
    private Color _color = Color.White;

    /// <summary>Whether pointers hit it; otherwise they pass through.</summary>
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

    /// <summary>Whether it is drawn only outside its parent mask instead of inside.</summary>
    protected internal virtual bool InvertsMask => false;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Draws into the rect; coordinates start at its top left corner, with Y down.</summary>
    protected internal abstract void Paint(UiPaint paint, Vector2 size);
}
