namespace Vantor;

/// <summary>Keeps one of several states current; its owner switches them by id.</summary>
public class SimpleStateDirector<TKey, TOwner>
    where TKey : notnull
{
    private Dictionary<TKey, SimpleState<TOwner>> _states = [];
    private TOwner _owner = default!;
    private SimpleState<TOwner>? _currentState;
    private bool _isRunning;
    private bool _isPaused;

    public TKey Current { get; private set; } = default!;

    public void Start(TOwner owner, TKey startingStateId, Dictionary<TKey, SimpleState<TOwner>> states)
    {
        if (_isRunning)
        {
            Log.Error("TIRED STARTING STATEDIRECTOR THAT WAS RUNNING!");
            return;
        }
        _owner = owner;
        _states = states;
        Enter(startingStateId);
        _isRunning = true;
    }

    public void Pause()
    {
        if (!_isRunning)
            Log.Error("YOU TRIED PAUSING STATE DIRECTOR THAT WAS NOT RUNNING");
        else if (_isPaused)
            Log.Error("YOU TRIED PAUSING STATE DIRECTOR THAT WAS ALREADY PAUSED");
        else
        {
            _currentState!.OnPause(_owner);
            _isPaused = true;
        }
    }

    public void Unpause()
    {
        if (!_isRunning)
            Log.Error("YOU TRIED UNPAUSING STATE DIRECTOR THAT WAS NOT RUNNING");
        else if (!_isPaused)
            Log.Error("YOU TRIED UNPAUSING STATE DIRECTOR THAT WAS NOT PAUSED");
        else
        {
            _currentState!.OnUnpause(_owner);
            _isPaused = false;
        }
    }

    public void Finish()
    {
        if (!_isRunning)
        {
            Log.Error("TIRED STOPPING STATEDIRECTOR THAT WAS NOT RUNNING!");
            return;
        }
        _currentState!.OnExit(_owner);
        _isRunning = false;
    }

    /// <summary>Leaves the current state, also for itself.</summary>
    public void EnterState(TKey id)
    {
        _currentState?.OnExit(_owner);
        Enter(id);
    }

    public void EnterStateIfNotEntered(TKey id)
    {
        if (_states[id] != _currentState)
            EnterState(id);
    }

    private void Enter(TKey id)
    {
        Current = id;
        _currentState = _states[id];
        _currentState.OnEnter(_owner);
    }
}
