namespace Engine;

/// <summary>The state common to all path agents: the pending request, the path being followed and the progress along it.</summary>
/// <param name="onResult">Receives the result of each request; null when the owner subscribes to its seeker instead.</param>
public sealed class PathFollower(Action<NavPath>? onResult)
{
    private readonly CallbackList<Action> _targetReached = new();
    private readonly CallbackList<Action> _pathAccepted = new();
    private NavPath? _path;
    private NavPath? _waitedPath;

    /// <summary>Raised when the end of the path changes from not reached to reached.</summary>
    public event Action TargetReached
    {
        add => _targetReached.Add(value);
        remove => _targetReached.Remove(value);
    }

    public event Action PathAccepted
    {
        add => _pathAccepted.Add(value);
        remove => _pathAccepted.Remove(value);
    }

    public PathInterpolator Interpolator { get; } = new();

    public bool HasPath => Interpolator.IsValid;

    public bool IsPending { get; private set; }

    public bool ReachedEnd { get; private set; }

    /// <summary>The distance to the path's end via the steering target; infinite without a path.</summary>
    public float RemainingDistance(Vector3 position) =>
        HasPath
            ? Interpolator.RemainingDistance + GroundPlane.Distance(Interpolator.Position, position)
            : float.PositiveInfinity;

    public Vector3 SteeringTarget(Vector3 position) => HasPath ? Interpolator.Position : position;

    public Vector3 EndPoint(Vector3 position) => HasPath ? Interpolator.EndPoint : position;

    /// <summary>Advances the steering target and returns the planar offset to it.</summary>
    public Vector2 LookAhead(Vector3 position, float distance)
    {
        Advance(position, distance);
        return GroundPlane.ToPlane(SteeringTarget(position) - position);
    }

    public void Request(Seeker seeker, NavPath path)
    {
        IsPending = true;
        _waitedPath = seeker.StartPath(path);
        path.Completed += onResult;
    }

    /// <summary>Clears the path for null, starts a new one, and returns true for a calculated one that the owner should accept.</summary>
    public bool Assign(Seeker seeker, NavPath? path)
    {
        if (path is null)
            Clear(seeker);
        else if (path.State == PathState.Created)
            Request(seeker, path);
        else if (path.State == PathState.Pending)
            throw new ArgumentException(
                "Pass a path that is either completely calculated or not started.",
                nameof(path)
            );
        else if (path == seeker.CurrentPath)
            throw new ArgumentException("The seeker's own current path must not be passed in.", nameof(path));
        else
        {
            Cancel(seeker);
            return true;
        }
        return false;
    }

    /// <summary>Follows a finished path from the agent's position on. A failed one leaves the previous path in use.</summary>
    /// <param name="bodyPosition">Where the agent joins the path, when that is not its position.</param>
    public void Accept(
        NavPath path,
        Vector3 position,
        float lookAhead,
        float endReachedDistance,
        Vector3? bodyPosition = null
    )
    {
        ArgumentNullException.ThrowIfNull(path);
        (_waitedPath, IsPending) = (null, false);
        if (path.Failed)
            return;
        path.Claim();
        _path?.Release();
        _path = path;
        if (path.Points.Count == 1)
            path.Points.Add(path.Points[0]);
        Interpolator.SetPath(path.Points);
        ReachedEnd = false;
        // The agent has moved since the request; going via the midpoint keeps the cursor from skipping a hairpin.
        var joinPosition = bodyPosition ?? position;
        Interpolator.MoveToLocallyClosestPoint((joinPosition + path.Start) / 2);
        Interpolator.MoveToLocallyClosestPoint(joinPosition);
        Advance(position, lookAhead);
        UpdateReached(RemainingDistance(position), endReachedDistance);
        _pathAccepted.Raise();
    }

    public void UpdateReached(float distance, float endReachedDistance)
    {
        var wasReached = ReachedEnd;
        ReachedEnd = HasPath && distance <= endReachedDistance;
        if (ReachedEnd && !wasReached)
            _targetReached.Raise();
    }

    public void Cancel(Seeker? seeker)
    {
        (_waitedPath, IsPending) = (null, false);
        seeker?.CancelCurrentPathRequest();
    }

    public void Clear(Seeker? seeker)
    {
        Cancel(seeker);
        Interpolator.SetPath(null);
        _path?.Release();
        (_path, ReachedEnd) = (null, false);
    }

    /// <summary>Stops waiting for the pending path without canceling its search.</summary>
    public void IgnorePendingPath()
    {
        _waitedPath?.Completed -= onResult;
        _waitedPath = null;
    }

    /// <param name="stale">True when there is no path, so that the buffer holds only the position.</param>
    public void GetRemainingPath(Vector3 position, List<Vector3> buffer, out bool stale)
    {
        buffer.Clear();
        buffer.Add(position);
        Interpolator.GetRemainingPath(buffer);
        stale = !HasPath;
    }

    /// <summary>
    /// A look-ahead beyond the path's clearance from obstacles applies only where the line to its target is walkable.
    /// </summary>
    private void Advance(Vector3 position, float lookAhead)
    {
        if (Navigation.Grid is not { IsScanned: true } grid || lookAhead <= grid.AgentRadius || !HasPath)
        {
            Interpolator.MoveToCircleIntersection(position, lookAhead);
            return;
        }
        Interpolator.MoveToCircleIntersection(position, grid.AgentRadius);
        var near = Interpolator.Cursor;
        Interpolator.MoveToCircleIntersection(position, lookAhead);
        if (!grid.IsLineWalkable(position, Interpolator.Position))
            Interpolator.Cursor = near;
    }
}
