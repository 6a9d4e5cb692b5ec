namespace Engine;

/// <summary>
/// The walkable ground of a level, scanned from its static and kinematic colliders and updated as they change. Where
/// floors overlap, the one nearest to this object's height is used.
/// </summary>
public sealed class NavGrid : Component
{
    private const float RefreshInterval = 0.25f;
    private const int MaxCells = 1 << 20;

    /// <summary>Ground wider than this in both directions is a backdrop, scanned only near the rest of the level.</summary>
    private const float BackdropSize = 150;
    private const float BackdropMargin = 10;

    [Serialized]
    private float _cellSize = 0.4f;

    /// <summary>The distance that paths keep from obstacles.</summary>
    [Serialized]
    private float _agentRadius = 0.5f;

    [Serialized]
    private float _agentHeight = 1.8f;

    /// <summary>The largest height difference between neighboring cells, which also limits slopes.</summary>
    [Serialized]
    private float _stepHeight = 0.3f;

    /// <summary>The layers of ground and obstacles.</summary>
    [Serialized]
    private LayerMask _layers = new(1);

    private readonly SolidTracker _solids = new();
    private readonly CellGrid _cells = new();
    private readonly PathSearch _search = new();
    private double _nextRefresh;

    public bool IsScanned { get; private set; }

    internal float AgentRadius => _agentRadius;

    private GridScanner Scanner => new(_cells, _agentRadius, _agentHeight, _stepHeight, Transform.Position.Y);

    /// <summary>
    /// Rebuilds the grid from the current colliders. The first path request calls this if the grid was never scanned.
    /// </summary>
    public void Scan()
    {
        _solids.Restart(_layers);
        var area = Area();
        var cellSize = Math.Max(Math.Max(_cellSize, 0.05f), MathF.Sqrt(area.Size.X * area.Size.Z / MaxCells));
        _cells.Resize(area, cellSize);
        Scanner.Scan(_solids.Resting, area);
        _cells.LabelRegions();
        _search.Prepare(_cells);
        _nextRefresh = Time.Now + RefreshInterval;
        IsScanned = true;
    }

    /// <summary>Whether an agent can stand at the position, whatever its height.</summary>
    public bool IsWalkable(Vector3 position) => IsWalkable(GroundPlane.ToPlane(position));

    internal bool IsWalkable(Vector2 position) => IsScanned && _cells.IsWalkable(_cells.CellAt(position));

    internal bool IsLineWalkable(Vector3 from, Vector3 to) =>
        IsScanned && _cells.IsLineWalkable(GroundPlane.ToPlane(from), GroundPlane.ToPlane(to));

    /// <summary>Fills the list with the path's corners, or leaves it empty; returns the number of cells visited.</summary>
    internal int FindPath(Vector3 start, Vector3 end, List<Vector3> points)
    {
        if (!IsScanned)
            Scan();
        else if (Time.Now >= _nextRefresh)
            Refresh();
        return _search.Find(GroundPlane.ToPlane(start), GroundPlane.ToPlane(end), start.Y + 2 * _stepHeight, points);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Navigation.Grid = this;
    }

    protected override void WhenDisabled()
    {
        if (Navigation.Grid == this)
            Navigation.Grid = null;
        base.WhenDisabled();
    }

    private void Refresh()
    {
        _nextRefresh = Time.Now + RefreshInterval;
        _solids.Poll(_layers);
        var isChanged = false;
        foreach (var area in _solids.ChangedAreas)
            isChanged |= Scanner.Scan(_solids.Resting, area);
        if (isChanged)
            _cells.LabelRegions();
    }

    private Bounds Area()
    {
        Bounds? all = null;
        Bounds? level = null;
        foreach (var solid in _solids.Resting)
        {
            all = Union(all, solid.Bounds);
            if (Math.Min(solid.Bounds.Size.X, solid.Bounds.Size.Z) <= BackdropSize)
                level = Union(level, solid.Bounds);
        }
        if (all is not { } whole || level is not { } inner)
            return all ?? default;
        var margin = new Vector3(BackdropMargin);
        return Bounds.FromMinMax(
            Vector3.Max(whole.Min, inner.Min - margin),
            Vector3.Min(whole.Max, inner.Max + margin)
        );
    }

    private static Bounds Union(Bounds? a, Bounds b) =>
        a is { } other ? Bounds.FromMinMax(Vector3.Min(other.Min, b.Min), Vector3.Max(other.Max, b.Max)) : b;
}
