/*
 * Rebuilds the cells around an area in passes that each rely on the one before: ground heights,
 * obstacles measured against them, then a comparison of neighboring heights that decides
 * walkability. Results go straight into the grid's arrays. Solids must come ordered from the
 * lowest up, because the ground pass judges headroom against the floor found so far.
 */
namespace Engine;

/// <summary>Rasterizes solids into cells: first the ground's height, then obstacles, then ledges.</summary>
internal readonly struct GridScanner(
    CellGrid grid,
    float agentRadius,
    float agentHeight,
    float stepHeight,
    float preferredHeight
)
{
    /// <summary>Scans the cells that solids within an area can affect; returns whether any changed its walkability.</summary>
    public bool Scan(ReadOnlySpan<Solid> solids, Bounds area)
    {
        // Obstacles block cells up to the agent's radius away, and the ledge test reaches one cell
        // further.
        var range = grid.Cover(area, agentRadius + grid.CellSize);
        // Walkable keeps its old values here, so that MarkWalkable can detect changes.
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
            (grid.Heights[z * grid.Width + x], grid.Blocked[z * grid.Width + x]) = (CellGrid.NoGround, false);
        foreach (ref readonly var solid in solids)
            if (solid.CanBeGround)
                AddGround(solid, grid.Cover(solid.Bounds, 0).Intersect(range));
        foreach (ref readonly var solid in solids)
            AddObstacle(solid, grid.Cover(solid.Bounds, agentRadius).Intersect(range));
        return MarkWalkable(range);
    }

    private void AddGround(in Solid solid, CellRange range)
    {
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
        {
            if (!solid.TryGetSpan(grid.Center(x, z), out var bottom, out var top))
                continue;
            ref var height = ref grid.Heights[z * grid.Width + x];
            // With an agent height of 1.8 and ground at 0, a slab from 3 to 3.2 is a separate
            // floor and competes by preferred height, while one starting at 1.5 raises the ground
            // to its top.
            var leavesHeadroom = bottom >= height + agentHeight;
            if (!leavesHeadroom)
                height = Math.Max(height, top);
            else if (MathF.Abs(top - preferredHeight) < MathF.Abs(height - preferredHeight))
                height = top;
        }
    }

    private void AddObstacle(in Solid solid, CellRange range)
    {
        var top = solid.Bounds.Max.Y;
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
        {
            var cell = z * grid.Width + x;
            var height = grid.Heights[cell];
            // Skipping blocked cells also keeps a later solid from clearing the flag.
            if (top <= height + stepHeight || height == CellGrid.NoGround || grid.Blocked[cell])
                continue;
            var low = height + stepHeight + agentRadius;
            // The maximum keeps the range valid for Math.Clamp in Touches when the agent is short.
            var high = Math.Max(low, height + agentHeight - agentRadius);
            grid.Blocked[cell] = solid.Touches(grid.Center(x, z), low, high, agentRadius);
        }
    }

    /// <summary>
    /// Reads four neighbors per cell, so the range must leave out the grid's border.
    /// </summary>
    private bool MarkWalkable(CellRange range)
    {
        var (heights, width) = (grid.Heights, grid.Width);
        var isChanged = false;
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
        {
            var cell = z * width + x;
            // Excluding the upper cell of every ledge guarantees that adjacent walkable cells are connected.
            var lowest = heights[cell] - stepHeight;
            // Only drops count: with a step of 0.3, a cell at 0.5 beside one at 0 is excluded, but
            // the lower one is not.
            var isWalkable =
                !grid.Blocked[cell]
                && heights[cell] != CellGrid.NoGround
                && heights[cell - 1] >= lowest
                && heights[cell + 1] >= lowest
                && heights[cell - width] >= lowest
                && heights[cell + width] >= lowest;
            isChanged |= grid.Walkable[cell] != isWalkable;
            grid.Walkable[cell] = isWalkable;
        }
        return isChanged;
    }
}
