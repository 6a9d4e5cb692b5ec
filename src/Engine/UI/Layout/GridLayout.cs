namespace Engine;

/// <summary>Children of one size in rows, from the upper left.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Serialized]
    private Vector2 _cell = new(100, 100);

    /// <summary>Takes the cell's place while the window is upright; zero for the same.</summary>
    [Serialized]
    private Vector2 _uprightCell;

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    [Serialized]
    private int _columns;

    public Vector2 Cell => Screen.Height > Screen.Width && _uprightCell != Vector2.Zero ? _uprightCell : _cell;

    internal override void Arrange(RectTransform area)
    {
        var cell = Cell;
        var room = area.Size.X - 2 * Padding;
        var columns = _columns > 0 ? _columns : Math.Max(1, (int)((room + Gap) / (cell.X + Gap)));
        var used = columns * (cell.X + Gap) - Gap;
        var index = 0;
        foreach (var child in area.Children)
        {
            if (!TakesPart(child))
                continue;
            var place = new Vector2(index % columns, index / columns) * (cell + new Vector2(Gap)) + cell / 2;
            Put((RectTransform)child, place + new Vector2(Padding + (room - used) / 2, Padding), cell);
            index++;
        }
    }
}
