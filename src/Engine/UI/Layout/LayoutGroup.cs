namespace Engine;

/// <summary>The base of components that lay out a rect's children.</summary>
[RequiresRectTransform]
public abstract class LayoutGroup : Component
{
    /// <summary>The distance between the rect's edge and the children, in canvas units.</summary>
    [Serialized]
    private float _padding;

    /// <summary>The distance between children, in canvas units.</summary>
    [Serialized]
    private float _gap;

    public float Padding
    {
        get => _padding;
        set => _padding = value;
    }

    public float Gap
    {
        get => _gap;
        set => _gap = value;
    }

    internal abstract void Arrange(RectTransform rect);

    /// <summary>The number of active children with a rect transform.</summary>
    protected static int CountOf(RectTransform rect)
    {
        var count = 0;
        foreach (var child in rect.Children)
            if (TakesPart(child))
                count++;
        return count;
    }

    protected static bool TakesPart(Transform child) => child is RectTransform && child.SceneObject.ActiveSelf;

    /// <summary>Centers a child at a point measured from the rect's top left corner, with Y down.</summary>
    protected static void Put(RectTransform child, Vector2 center, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = size;
        child.AnchoredPosition = new Vector2(
            center.X + (child.Pivot.X - 0.5f) * size.X,
            -center.Y + (child.Pivot.Y - 0.5f) * size.Y
        );
    }
}
