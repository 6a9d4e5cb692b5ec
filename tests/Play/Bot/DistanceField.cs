namespace Tests.Play;

/// <summary>The cost of walking from one cell of the terrain to the others.</summary>
internal sealed class DistanceField(Terrain terrain)
{
    private readonly float[] _costs = new float[terrain.Grid.Count];
    private readonly int[] _previous = new int[terrain.Grid.Count];
    private readonly PriorityQueue<int, float> _open = new();

    /// <summary>Infinite for an unreachable cell.</summary>
    public float this[int cell] => cell < 0 ? float.PositiveInfinity : _costs[cell];

    /// <summary>The next cell on the way to the origin.</summary>
    public int Previous(int cell) => _previous[cell];

    /// <summary>Whether a cell is reachable without crossing a barrier; barriers that touch the origin are ignored.</summary>
    public bool IsOpen(int cell)
    {
        if (float.IsInfinity(this[cell]))
            return false;
        for (var isBarred = false; ; cell = _previous[cell])
        {
            if (isBarred && !terrain.IsBarred(cell))
                return false;
            isBarred = terrain.IsBarred(cell);
            if (_previous[cell] == cell)
                return true;
        }
    }

    /// <param name="until">The search ends a little beyond this cell.</param>
    public void Spread(int origin, int until = -1)
    {
        const float Beyond = 12;
        Array.Fill(_costs, float.PositiveInfinity);
        if (origin < 0)
            return;
        var (width, size) = (terrain.Grid.Width, terrain.Grid.CellSize);
        (_costs[origin], _previous[origin]) = (0, origin);
        _open.Clear();
        _open.Enqueue(origin, 0);
        while (_open.TryDequeue(out var cell, out var cost) && cost < this[until] + Beyond)
        {
            if (cost > _costs[cell])
                continue;
            for (var z = -width; z <= width; z += width)
            for (var x = -1; x <= 1; x++)
            {
                var next = cell + x + z;
                var isDiagonal = x != 0 && z != 0;
                if (_costs[next] <= cost || !terrain.IsPassable(next))
                    continue;
                if (isDiagonal && !(terrain.IsPassable(cell + x) && terrain.IsPassable(cell + z)))
                    continue;
                var total = cost + terrain.Cost(next) * size * (isDiagonal ? 1.414f : 1);
                if (total >= _costs[next])
                    continue;
                (_costs[next], _previous[next]) = (total, cell);
                _open.Enqueue(next, total);
            }
        }
    }
}
