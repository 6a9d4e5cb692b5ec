namespace Engine;

/// <summary>Requests paths for one character, one at a time. Results arrive in a following physics step.</summary>
public sealed class Seeker : Component
{
    private static readonly Action<Seeker> RaiseCompleted = static seeker => seeker.Complete(seeker.CurrentPath!);

    private readonly CallbackList<Action<NavPath>> _pathCompleted = new();
    private bool _isQueued;

    /// <summary>Raised for every finished path, after the path's own callback.</summary>
    public event Action<NavPath> PathCompleted
    {
        add => _pathCompleted.Add(value);
        remove => _pathCompleted.Remove(value);
    }

    /// <summary>The path requested last, pending or done; null after a cancel.</summary>
    public NavPath? CurrentPath { get; private set; }

    public NavPath StartPath(Vector3 start, Vector3 end) => StartPath(NavPath.Create(start, end));

    /// <summary>Replaces the pending request, if any, and keeps its position in the queue.</summary>
    public NavPath StartPath(NavPath path)
    {
        if (path.State != PathState.Created)
            throw new ArgumentException("The path has already been started.", nameof(path));
        DropPath();
        path.Claim();
        path.State = PathState.Pending;
        CurrentPath = path;
        if (!_isQueued)
            Navigation.Enqueue(this);
        _isQueued = true;
        return path;
    }

    /// <summary>Drops the pending request without raising its callbacks.</summary>
    public void CancelCurrentPathRequest()
    {
        if (CurrentPath is { State: PathState.Pending })
            DropPath();
    }

    /// <summary>Runs the pending search and returns the number of cells it visited.</summary>
    internal int Serve()
    {
        _isQueued = false;
        if (CurrentPath is not { State: PathState.Pending } path)
            return 0;
        var visited = Navigation.Grid?.FindPath(path.Start, path.End, path.Points) ?? 0;
        path.State = PathState.Done;
        // A handler may start the next request, which drops this seeker's claim.
        path.Claim();
        Boundary.Run(this, RaiseCompleted);
        path.Release();
        return visited;
    }

    protected override void WhenDestroyed()
    {
        DropPath();
        base.WhenDestroyed();
    }

    private void Complete(NavPath path)
    {
        path.Completed?.Invoke(path);
        _pathCompleted.Raise(path);
    }

    private void DropPath()
    {
        if (CurrentPath is not { } path)
            return;
        CurrentPath = null;
        path.State = PathState.Done;
        path.Release();
    }
}
