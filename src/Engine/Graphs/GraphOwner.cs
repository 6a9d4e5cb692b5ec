namespace Engine;

/// <summary>Owns one graph and runs it between <see cref="StartGraph"/> and <see cref="StopGraph"/>.</summary>
public abstract class GraphOwner : Component, IFrameTick
{
    /// <summary>Run whenever the component is enabled; turn it off if other code starts the graph.</summary>
    [Serialized]
    private bool _autoStart = true;

    /// <summary>Holds the graph's variables; defaults to the blackboard on the same object.</summary>
    [Serialized]
    private GraphBlackboard? _blackboard;

    private readonly CallbackList<Action<string, object?>> _events = new();
    private bool _hasStarted;

    /// <summary>Raised with the name and value of each graph event.</summary>
    public event Action<string, object?> EventSent
    {
        add => _events.Add(value);
        remove => _events.Remove(value);
    }

    /// <summary>Raised after the graph has stopped, with its success flag.</summary>
    public event Action<bool>? Stopped;

    public GraphBlackboard? Blackboard => _blackboard ??= GetComponent<GraphBlackboard>();

    public bool IsInitialized { get; private set; }

    /// <summary>Stays true while the graph is paused.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>A paused graph gets no updates but keeps its subscriptions.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Changes with every start and stop, so that a loop over nodes can detect that a callback ended its run.</summary>
    internal int Run { get; private set; }

    /// <summary>Prepares the graph; later calls do nothing.</summary>
    public void Initialize()
    {
        if (IsInitialized)
            return;
        IsInitialized = true;
        OnInitialize();
    }

    /// <summary>Starts the graph or resumes a paused one; does nothing to one that runs.</summary>
    public void StartGraph()
    {
        IsPaused = false;
        if (IsRunning)
            return;
        Initialize();
        IsRunning = true;
        Run++;
        OnStart();
    }

    /// <summary>Does nothing to a stopped graph.</summary>
    public void StopGraph(bool success)
    {
        if (!IsRunning)
            return;
        IsRunning = IsPaused = false;
        Run++;
        OnStop();
        Stopped?.Invoke(success);
    }

    public void PauseGraph()
    {
        if (!IsRunning || IsPaused)
            return;
        IsPaused = true;
        OnPause();
    }

    /// <summary>Sends a named event to the running graph.</summary>
    public void SendEvent(string name) => SendEvent(name, null);

    /// <inheritdoc cref="SendEvent(string)"/>
    public void SendEvent(string name, object? value)
    {
        if (IsRunning)
            _events.Raise(name, value);
    }

    public void FrameTick()
    {
        if (IsRunning && !IsPaused)
            OnUpdate();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_autoStart && _hasStarted)
            StartGraph();
    }

    // The first run is deferred until here, when everything that the graph references has been created.
    protected override void WhenStarted()
    {
        base.WhenStarted();
        _hasStarted = true;
        if (_autoStart)
            StartGraph();
    }

    protected override void WhenDisabled()
    {
        StopGraph(true);
        base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        StopGraph(true);
        base.WhenDestroyed();
    }

    private protected abstract void OnInitialize();

    private protected abstract void OnStart();

    private protected abstract void OnUpdate();

    private protected virtual void OnPause() { }

    private protected abstract void OnStop();
}
