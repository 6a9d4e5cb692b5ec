namespace Engine;

/// <summary>Arranges children in rows of equal cells, from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    /// <summary>The cell size, in canvas units.</summary>
    [Serialized]
    private Vector2 _cell = new(100, 100);

    /// <summary>The cell size in portrait; zero uses the regular size.</summary>
    [Serialized]
    private Vector2 _uprightCell;

    /// <summary>Cells per row; 0 for as many as fit.</summary>
    [Serialized]
    private int _columns;

    public Vector2 Cell => Screen.Height > Screen.Width && _uprightCell != Vector2.Zero ? _uprightCell : _cell;

    internal override void Arrange(RectTransform rect)
    {
        var cell = Cell;
        var availableWidth = rect.Size.X - 2 * Padding;
        var columns = _columns > 0 ? _columns : Math.Max(1, (int)((availableWidth + Gap) / (cell.X + Gap)));
        var usedWidth = columns * (cell.X + Gap) - Gap;
        var index = 0;
        foreach (var child in rect.Children)
        {
            if (!TakesPart(child))
                continue;
            var position = new Vector2(index % columns, index / columns) * (cell + new Vector2(Gap)) + cell / 2;
            Put(
                (RectTransform)child,
                position + new Vector2(Padding + (availableWidth - usedWidth) / 2, Padding),
                cell
            );
            index++;
        }
    }
}
