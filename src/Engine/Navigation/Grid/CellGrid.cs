/*
 * Stores height, walkability and region of each cell in flat arrays, row by row, and answers
 * nearest-cell and straight-line queries on them. Resize must come first, then Walkable and
 * Heights are filled, and then LabelRegions derives the connected regions from Walkable. Regions
 * are not updated by later changes to Walkable, so it must run again after them. Positions are
 * converted to cells in one place, which clamps them to the grid.
 */
namespace Engine;

/// <summary>Square cells over the ground plane. The outermost ring is never walkable, so neighbors need no bounds check.</summary>
internal sealed class CellGrid
{
    public const float NoGround = float.NegativeInfinity;

    /// <summary>
    /// The outer corner of cell 0, one cell before the covered area because of the ring.
    /// </summary>
    private Vector2 _origin;
    private int[] _flood = [];

    public int Width { get; private set; }

    public int Depth { get; private set; }

    public float CellSize { get; private set; } = 1;

    public float[] Heights { get; private set; } = [];

    public bool[] Walkable { get; private set; } = [];

    /// <summary>Cells with the same number are connected; 0 where not walkable.</summary>
    public int[] Regions { get; private set; } = [];

    /// <summary>A scratch buffer for the scan.</summary>
    public bool[] Blocked { get; private set; } = [];

    public int Count => Width * Depth;

    /// <summary>Covers the area with empty cells.</summary>
    public void Resize(Bounds area, float cellSize)
    {
        CellSize = cellSize;
        _origin = GroundPlane.ToPlane(area.Min) - new Vector2(cellSize);
        // The 2 adds the ring on both sides: 10 m in cells of 0.3 m gives 34 + 2 = 36.
        Width = (int)MathF.Ceiling(area.Size.X / cellSize) + 2;
        Depth = (int)MathF.Ceiling(area.Size.Z / cellSize) + 2;
        // Arrays are reused while the cell count stays the same. Regions and Blocked then keep
        // their old contents.
        if (Heights.Length != Count)
        {
            (Heights, Regions, _flood) = (new float[Count], new int[Count], new int[Count]);
            (Walkable, Blocked) = (new bool[Count], new bool[Count]);
        }
        Array.Fill(Heights, NoGround);
        Array.Clear(Walkable);
    }

    public bool IsWalkable(int cell) => Walkable[cell];

    /// <summary>The cell under a position; outside the grid, the nearest one of the outermost ring.</summary>
    public int CellAt(Vector2 position)
    {
        var (x, z) = Coordinates(position);
        return z * Width + x;
    }

    public Vector2 Center(int x, int z) => _origin + new Vector2(x + 0.5f, z + 0.5f) * CellSize;

    /// <summary>
    /// Inverts z * Width + x: with a width of 5, cell 7 is column 2 of row 1.
    /// </summary>
    public Vector2 Center(int cell) => Center(cell % Width, cell / Width);

    /// <summary>The point of a cell nearest to a position, kept just inside its border.</summary>
    public Vector2 ClosestPoint(int cell, Vector2 position)
    {
        // Using 0.49 instead of half a cell keeps the result off the border, where rounding could
        // assign it to the neighboring cell.
        var (center, half) = (Center(cell), new Vector2(CellSize * 0.49f));
        return CellAt(position) == cell ? position : Vector2.Clamp(position, center - half, center + half);
    }

    /// <summary>The inner cells under an area that is grown by a margin.</summary>
    public CellRange Cover(Bounds area, float margin)
    {
        var (minX, minZ) = Coordinates(GroundPlane.ToPlane(area.Min) - new Vector2(margin));
        var (maxX, maxZ) = Coordinates(GroundPlane.ToPlane(area.Max) + new Vector2(margin));
        // Coordinates clamps far corners onto the ring; the intersection takes the ring out again.
        return new CellRange(minX, minZ, maxX, maxZ).Intersect(new CellRange(1, 1, Width - 2, Depth - 2));
    }

    public void LabelRegions()
    {
        var (regions, walkable, flood) = (Regions, Walkable, _flood);
        Array.Clear(regions);
        // Only the four sides connect, so cells that touch at a corner can be in different
        // regions. The offsets stay inside the arrays because a walkable cell is never on the
        // ring.
        ReadOnlySpan<int> neighbors = [-1, 1, -Width, Width];
        var region = 0;
        for (var seed = 0; seed < regions.Length; seed++)
        {
            if (!walkable[seed] || regions[seed] != 0)
                continue;
            regions[seed] = ++region;
            // The buffer serves as a stack. Cells are labeled when pushed, so none is pushed twice
            // and the buffer cannot overflow.
            flood[0] = seed;
            for (var count = 1; count > 0; )
            {
                var cell = flood[--count];
                foreach (var offset in neighbors)
                    if (walkable[cell + offset] && regions[cell + offset] == 0)
                        regions[flood[count++] = cell + offset] = region;
            }
        }
    }

    /// <summary>The nearest cell of a region, or of any for region 0; -1 when there is none.</summary>
    public int Nearest(Vector2 position, int region, float maxHeight = float.PositiveInfinity)
    {
        var (x, z) = Coordinates(position);
        var (best, bestDistance) = (-1, float.PositiveInfinity);
        // Centers in a ring are at least ring - 0.5 cells away, so the search ends once that
        // cannot beat the best. With 0.5 m cells and a best of 0.8 m, ring 2 (0.75 m) is still
        // searched and ring 3 (1.25 m) is not.
        for (var ring = 0; ring < Math.Max(Width, Depth) && (ring - 0.5f) * CellSize < bestDistance; ring++)
        {
            for (var row = Math.Max(z - ring, 0); row <= Math.Min(z + ring, Depth - 1); row++)
            {
                var isFullRow = Math.Abs(row - z) == ring;
                // Rows between the top and bottom of the ring have just two cells on it, one
                // stride apart. Their first column may be negative, since clamping it would shift
                // the second; the loop skips it. Ring 0 is a full row, so the stride is never 0.
                var (first, stride) = isFullRow ? (Math.Max(x - ring, 0), 1) : (x - ring, 2 * ring);
                for (var column = first; column <= Math.Min(x + ring, Width - 1); column += stride)
                {
                    var cell = row * Width + column;
                    if (column < 0 || !Walkable[cell] || (region != 0 && Regions[cell] != region))
                        continue;
                    var distance = Vector2.Distance(Center(column, row), position);
                    if (distance < bestDistance && Heights[cell] <= maxHeight)
                        (best, bestDistance) = (cell, distance);
                }
            }
        }
        return best;
    }

    /// <summary>Whether every cell under a straight line is walkable.</summary>
    public bool IsLineWalkable(Vector2 from, Vector2 to)
    {
        var ((x, z), (endX, endZ)) = (Coordinates(from), Coordinates(to));
        var (start, delta) = ((from - _origin) / CellSize, (to - from) / CellSize);
        // The fraction of the line spent crossing one cell on each axis; infinite on an axis
        // without movement, where no step is taken.
        var perCell = Vector2.One / Vector2.Abs(delta);
        // The fraction of the line at which it meets the next border: from 2.25 with a delta of 3
        // cells, 0.75 / 3 = 0.25.
        var nextX = (delta.X < 0 ? start.X - x : x + 1 - start.X) * perCell.X;
        var nextZ = (delta.Y < 0 ? start.Y - z : z + 1 - start.Y) * perCell.Y;
        var (stepX, stepZ) = (delta.X < 0 ? -1 : 1, delta.Y < 0 ? -Width : Width);
        var (columns, rows) = (Math.Abs(endX - x), Math.Abs(endZ - z));
        for (var cell = z * Width + x; Walkable[cell]; )
        {
            // Counting the remaining steps, instead of comparing positions, ends the walk in the
            // end cell despite rounding. That cell has passed the loop's walkable test by then.
            if (columns + rows == 0)
                return true;
            // Crosses the nearer border. On a tie the row changes first, so a line through a
            // corner also tests a cell beside it.
            if (rows == 0 || (columns > 0 && nextX < nextZ))
                (cell, nextX, columns) = (cell + stepX, nextX + perCell.X, columns - 1);
            else
                (cell, nextZ, rows) = (cell + stepZ, nextZ + perCell.Y, rows - 1);
        }
        return false;
    }

    private (int X, int Z) Coordinates(Vector2 position)
    {
        var cells = (position - _origin) / CellSize;
        // The cast rounds toward zero, which differs from flooring only for negative values, and
        // those clamp to 0 anyway.
        return (Math.Clamp((int)cells.X, 0, Width - 1), Math.Clamp((int)cells.Y, 0, Depth - 1));
    }
}
