namespace Engine;

/// <summary>Children in a row, or in a column, in the middle of the area. Texts are as wide as they need to be.</summary>
public sealed class StackLayout : LayoutGroup
{
    [Serialized]
    private bool _vertical;

    /// <summary>A row that becomes a column while the window is upright.</summary>
    [Serialized]
    private bool _stacksWhenUpright;

    /// <summary>Where the row stands along its way: 0 at the start, 1 at the end.</summary>
    [Serialized]
    private float _align = 0.5f;

    /// <summary>Makes the area as large as its children along the way; one that turns, both ways.</summary>
    [Serialized]
    private bool _fits;

    public bool IsVertical
    {
        get => _vertical;
        set => _vertical = value;
    }

    public float Align
    {
        get => _align;
        set => _align = value;
    }

    internal override void Arrange(RectTransform area)
    {
        var along = _vertical || _stacksWhenUpright && Screen.Height > Screen.Width ? 1 : 0;
        var length = Gap * Math.Max(0, CountOf(area) - 1);
        foreach (var child in area.Children)
            if (TakesPart(child))
                length += SizeOf((RectTransform)child)[along];
        if (_fits)
            area.SetSizeWithCurrentAnchors(along, length + 2 * Padding);
        if (_fits && _stacksWhenUpright)
            area.SetSizeWithCurrentAnchors(1 - along, Thickness(area, 1 - along) + 2 * Padding);
        var room = area.Size;
        var at = Padding + (room[along] - 2 * Padding - length) * _align;
        foreach (var node in area.Children)
        {
            if (!TakesPart(node))
                continue;
            var child = (RectTransform)node;
            var size = SizeOf(child);
            var middle = room / 2;
            middle[along] = at + size[along] / 2;
            Put(child, middle, size);
            at += size[along] + Gap;
        }
    }

    private static float Thickness(RectTransform area, int across)
    {
        var most = 0f;
        foreach (var child in area.Children)
            if (TakesPart(child))
                most = Math.Max(most, SizeOf((RectTransform)child)[across]);
        return most;
    }

    private static Vector2 SizeOf(RectTransform child) =>
        child.SceneObject.GetComponent<Text>() is { } text ? text.PreferredSize : child.Size;
}
