namespace Engine;

/// <summary>Places the children of an area.</summary>
[RequiresRectTransform]
public abstract class LayoutGroup : Component
{
    /// <summary>Units between the area's edge and the children.</summary>
    [Serialized]
    private float _padding;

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

    internal abstract void Arrange(RectTransform area);

    /// <summary>The children that take part: areas that are active.</summary>
    protected static int CountOf(RectTransform area)
    {
        var count = 0;
        foreach (var child in area.Children)
            if (TakesPart(child))
                count++;
        return count;
    }

    protected static bool TakesPart(Transform child) => child is RectTransform && child.SceneObject.ActiveSelf;

    /// <summary>Puts a child's middle at a point counted from the area's upper left corner, y down.</summary>
    protected static void Put(RectTransform child, Vector2 middle, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = size;
        child.AnchoredPosition = new Vector2(
            middle.X + (child.Pivot.X - 0.5f) * size.X,
            -middle.Y + (child.Pivot.Y - 0.5f) * size.Y
        );
    }
}
