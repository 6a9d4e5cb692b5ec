namespace Engine;

/// <summary>A* over the cells in eight directions, followed by string pulling.</summary>
internal sealed class PathSearch
{
    private const float Diagonal = 1.41421356f;

    /// <summary>Overestimating visits far fewer cells, and string pulling removes most of the detour it causes.</summary>
    private const float HeuristicWeight = 1.3f;

    private readonly PriorityQueue<int, float> _open = new(1024);
    private readonly List<int> _cells = new(256);
    private CellGrid _grid;
    private Node[] _nodes = [];
    private int _search;

    public void Prepare(CellGrid grid)
    {
        _grid = grid;
        if (_nodes.Length < grid.Count)
            _nodes = new Node[grid.Count];
    }

    /// <summary>Finds a path to the reachable point nearest to the end; returns the number of cells visited.</summary>
    /// <param name="maxStartHeight">The highest ground that an agent beside the walkable cells can step onto.</param>
    public int Find(Vector2 start, Vector2 end, float maxStartHeight, List<Vector3> points)
    {
        points.Clear();
        var first = float.IsFinite(start.LengthSquared() + end.LengthSquared()) ? StartCell(start, maxStartHeight) : -1;
        if (first < 0)
            return 1;
        var last = _grid.Nearest(end, _grid.Regions[first]);
        var (from, to) = (_grid.ClosestPoint(first, start), _grid.ClosestPoint(last, end));
        // The path starts at the agent's position, even if that is closer to a wall than the clearance allows.
        points.Add(GroundPlane.ToWorld(start, _grid.Heights[first]));
        var visited = 1;
        if (!_grid.IsLineWalkable(from, to))
        {
            visited += Search(first, last);
            AddCorners(from, to, first, last, points);
        }
        points.Add(GroundPlane.ToWorld(to, _grid.Heights[last]));
        return visited;
    }

    /// <summary>In a narrow gap, the nearest walkable cell may be on top of a wall.</summary>
    private int StartCell(Vector2 start, float maxHeight)
    {
        var cell = _grid.CellAt(start);
        if (_grid.IsWalkable(cell))
            return cell;
        cell = _grid.Nearest(start, 0, maxHeight);
        return cell >= 0 ? cell : _grid.Nearest(start, 0);
    }

    private int Search(int first, int last)
    {
        var (walkable, width) = (_grid.Walkable, _grid.Width);
        var (goalZ, goalX) = Math.DivRem(last, width);
        _search++;
        _open.Clear();
        _nodes[first] = new Node { Search = _search };
        _open.Enqueue(first, 0);
        var visited = 0;
        while (_open.TryDequeue(out var cell, out _) && cell != last)
        {
            ref var node = ref _nodes[cell];
            if (node.IsClosed)
                continue;
            node.IsClosed = true;
            visited++;
            var (z, x) = Math.DivRem(cell, width);
            for (var dz = -1; dz <= 1; dz++)
            for (var dx = -1; dx <= 1; dx++)
            {
                // Testing both sides keeps diagonal moves from cutting corners.
                var index = cell + dz * width + dx;
                if (!walkable[index] || !walkable[cell + dx] || !walkable[cell + dz * width])
                    continue;
                var cost = node.Cost + (dx != 0 && dz != 0 ? Diagonal : 1);
                ref var next = ref _nodes[index];
                if (next.Search == _search && (next.IsClosed || next.Cost <= cost))
                    continue;
                next = new Node
                {
                    Search = _search,
                    Cost = cost,
                    Parent = cell,
                };
                var (across, along) = (Math.Abs(x + dx - goalX), Math.Abs(z + dz - goalZ));
                var estimate = Math.Max(across, along) + (Diagonal - 1) * Math.Min(across, along);
                _open.Enqueue(index, cost + estimate * HeuristicWeight);
            }
        }
        return visited;
    }

    /// <summary>Keeps only the cells at which a straight line would leave the walkable ground.</summary>
    private void AddCorners(Vector2 from, Vector2 to, int first, int last, List<Vector3> points)
    {
        _cells.Clear();
        for (var cell = last; cell != first; cell = _nodes[cell].Parent)
            _cells.Add(cell);
        _cells.Add(first);
        for (var i = _cells.Count - 1; i >= 0 && !_grid.IsLineWalkable(from, to); i--)
        {
            // Try long strides first: testing every cell would be quadratic in the segment's length.
            for (var stride = 16; stride > 0; stride /= 4)
                while (i >= stride && _grid.IsLineWalkable(from, _grid.Center(_cells[i - stride])))
                    i -= stride;
            from = _grid.Center(_cells[i]);
            points.Add(GroundPlane.ToWorld(from, _grid.Heights[_cells[i]]));
        }
    }

    private struct Node
    {
        public int Search;
        public int Parent;
        public float Cost;
        public bool IsClosed;
    }
}
