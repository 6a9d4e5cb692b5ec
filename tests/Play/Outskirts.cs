using Game;

namespace Tests.Play;

/// <summary>
/// What lies outside the running level's course: all ground from which the bare mind could walk past everything that was
/// built, or off an edge with no kill volume below. A gap in a wall makes the course itself part of it.
/// </summary>
internal sealed class Outskirts
{
    private const float CellSize = 0.15f;
    private const float MindRadius = 0.3f;

    /// <summary>Below every kill volume.</summary>
    private const float Depth = -30;

    /// <summary>Above this the player is in flight, and may pass over anything.</summary>
    private const float FlightHeight = 1.5f;

    private readonly CellGrid _grid = new();
    private readonly Cell[] _cells;

    /// <summary>The next cell on the way out; 0 where there is none.</summary>
    private readonly int[] _next;

    public Outskirts()
    {
        _grid.Resize(Surroundings.CourseArea(), CellSize);
        (_cells, _next) = (new Cell[_grid.Count], new int[_grid.Count]);
        foreach (var collider in Scenes.FindComponents<Collider>())
            if (collider.Enabled)
                Add(collider);
        Flood();
    }

    /// <summary>Later values take precedence.</summary>
    private enum Cell : byte
    {
        Void,
        Pit,
        Floor,
        Wall,
    }

    /// <summary>Describes how a position is outside the course; null when it is inside.</summary>
    public string? Check(Vector3 position)
    {
        if (position.Y < Depth)
            return "falling without end";
        var cell = _grid.CellAt(GroundPlane.ToPlane(position));
        if (position.Y > FlightHeight || _next[cell] == 0)
            return null;
        var way = new List<int> { cell };
        while (_next[way[^1]] != way[^1])
            way.Add(_next[way[^1]]);
        return $"a way out to {Format(way[^1])}, narrowest at {Format(way.MinBy(WidthAt))}";
    }

    private string Format(int cell) => Session.Format(GroundPlane.ToWorld(_grid.Center(cell)));

    private void Add(Collider collider)
    {
        var solid = new Solid(collider.WorldForm());
        var role = Surroundings.RoleOf(collider);
        if (collider.GetComponent<RQOutLevelTriggerDamage>() is not null)
            Mark(solid, Cell.Pit, solid.Form.Center.Y, 0.01f);
        // The level ends at the door, so what lies behind it is out of reach.
        else if (collider.SceneObject == RQMainGroups.LevelFlowData.EndAreaTrigger?.SceneObject)
            Mark(solid, Cell.Wall, MindRadius, MindRadius);
        else if (role is Surroundings.Role.Scenery or Surroundings.Role.Barrier && Terrain.IsFloor(solid.Form))
            Mark(solid, Cell.Floor, solid.Bounds.Max.Y, MindRadius / 2);
        else if (role is Surroundings.Role.Scenery && solid.Bounds.Max.Y > 0)
            Mark(solid, Cell.Wall, MindRadius, MindRadius);
    }

    private void Mark(in Solid solid, Cell kind, float height, float radius)
    {
        var range = _grid.Cover(solid.Bounds, radius);
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        for (var x = range.MinX; x <= range.MaxX; x++)
            if (_cells[z * _grid.Width + x] < kind && solid.Touches(_grid.Center(x, z), height, height, radius))
                _cells[z * _grid.Width + x] = kind;
    }

    /// <summary>Spreads over the floor from the void, which includes the grid's outermost ring.</summary>
    private void Flood()
    {
        var open = new Queue<int>();
        for (var cell = 1; cell < _cells.Length; cell++)
            if (_cells[cell] == Cell.Void)
                open.Enqueue(_next[cell] = cell);
        while (open.TryDequeue(out var cell))
            foreach (var near in (ReadOnlySpan<int>)[cell - 1, cell + 1, cell - _grid.Width, cell + _grid.Width])
                if (near > 0 && near < _cells.Length && _cells[near] == Cell.Floor && _next[near] == 0)
                {
                    _next[near] = cell;
                    open.Enqueue(near);
                }
    }

    /// <summary>In cells, between the walls on two opposite sides.</summary>
    private int WidthAt(int cell)
    {
        return Math.Min(ToWall(1) + ToWall(-1), ToWall(_grid.Width) + ToWall(-_grid.Width));

        int ToWall(int step)
        {
            var at = cell;
            while (_cells[at] == Cell.Floor)
                at += step;
            return _cells[at] == Cell.Wall ? (at - cell) / step : _cells.Length;
        }
    }
}
