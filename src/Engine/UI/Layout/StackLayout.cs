namespace Engine;

/// <summary>Arranges children in a centered row or column. Texts get their preferred size.</summary>
public sealed class StackLayout : LayoutGroup
{
    [Serialized]
    private bool _vertical;

    /// <summary>Turns the row into a column in portrait.</summary>
    [Serialized]
    private bool _stacksWhenUpright;

    /// <summary>The alignment along the main axis: 0 is the start, 1 the end.</summary>
    [Serialized]
    private float _align = 0.5f;

    /// <summary>Resizes the rect to its children along the main axis; on both axes if it stacks in portrait.</summary>
    [Serialized]
    private bool _fits;

    /// <summary>Resizes the parent, which the rect must fill, to the children along the main axis.</summary>
    [Serialized]
    private bool _fitsParent;

    internal override void Arrange(RectTransform rect)
    {
        var mainAxis = _vertical || _stacksWhenUpright && Screen.Height > Screen.Width ? 1 : 0;
        var length = Gap * Math.Max(0, CountOf(rect) - 1);
        foreach (var child in rect.Children)
            if (TakesPart(child))
                length += SizeOf((RectTransform)child)[mainAxis];
        if (_fitsParent)
            ((RectTransform)rect.Parent!).SetSizeWithCurrentAnchors(mainAxis, length + 2 * Padding);
        if (_fits)
            rect.SetSizeWithCurrentAnchors(mainAxis, length + 2 * Padding);
        if (_fits && _stacksWhenUpright)
            rect.SetSizeWithCurrentAnchors(1 - mainAxis, Thickness(rect, 1 - mainAxis) + 2 * Padding);
        var available = rect.Size;
        var cursor = Padding + (available[mainAxis] - 2 * Padding - length) * _align;
        foreach (var node in rect.Children)
        {
            if (!TakesPart(node))
                continue;
            var child = (RectTransform)node;
            var size = SizeOf(child);
            var center = available / 2;
            center[mainAxis] = cursor + size[mainAxis] / 2;
            Put(child, center, size);
            cursor += size[mainAxis] + Gap;
        }
    }

    private static float Thickness(RectTransform rect, int crossAxis)
    {
        var largest = 0f;
        foreach (var child in rect.Children)
            if (TakesPart(child))
                largest = Math.Max(largest, SizeOf((RectTransform)child)[crossAxis]);
        return largest;
    }

    private static Vector2 SizeOf(RectTransform child) =>
        child.SceneObject.GetComponent<Text>() is { } text ? text.PreferredSize : child.Size;
}
