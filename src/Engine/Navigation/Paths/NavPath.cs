namespace Engine;

/// <summary>A pooled point-to-point path. <see cref="Claim"/> it to keep it beyond its callback.</summary>
public sealed class NavPath
{
    private static readonly Stack<NavPath> Pool = new();

    private int _claims;

    private NavPath() { }

    /// <summary>Raised when the search has ended, unless it was canceled.</summary>
    public Action<NavPath>? Completed { get; set; }

    public Vector3 Start { get; private set; }

    /// <summary>The requested end; the last point is the reachable position nearest to it.</summary>
    public Vector3 End { get; private set; }

    public PathState State { get; internal set; }

    /// <summary>The corners from start to end: at least two, or none when the path failed.</summary>
    public List<Vector3> Points { get; } = new(32);

    public bool Failed => State == PathState.Done && Points.Count == 0;

    /// <summary>Prepares a path for <see cref="Seeker.StartPath(NavPath)"/>.</summary>
    public static NavPath Create(Vector3 start, Vector3 end)
    {
        var path = Pool.TryPop(out var pooled) ? pooled : new NavPath();
        (path.Start, path.End, path.State) = (start, end, PathState.Created);
        path.Points.Clear();
        return path;
    }

    public void Claim() => _claims++;

    /// <summary>Returns the path to the pool with its last claim.</summary>
    public void Release()
    {
        if (_claims == 0)
            throw new InvalidOperationException("The path was released more often than it was claimed.");
        if (--_claims > 0)
            return;
        Completed = null;
        Pool.Push(this);
    }
}
