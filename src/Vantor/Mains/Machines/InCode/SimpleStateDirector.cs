/*
 * Keeps one current state out of a dictionary supplied at Start and passes the owner to each state
 * callback. Start enters the first state, EnterState exits the old one and enters the next, and
 * Finish exits the last. Pause and Unpause only notify the current state and must alternate during
 * a run; a call out of order logs an error and changes nothing.
 */
namespace Vantor;

/// <summary>Holds one current state, which the owner switches by ID.</summary>
public class SimpleStateDirector<TKey, TOwner>
    where TKey : notnull
{
    private Dictionary<TKey, SimpleState<TOwner>> _states = [];
    private TOwner _owner;
    private SimpleState<TOwner>? _currentState;
    private bool _isRunning;
    private bool _isPaused;

    public TKey Current { get; private set; }

    public void Start(TOwner owner, TKey startingStateId, Dictionary<TKey, SimpleState<TOwner>> states)
    {
        if (_isRunning)
        {
            Log.Error("TIRED STARTING STATEDIRECTOR THAT WAS RUNNING!");
            return;
        }
        // Both fields must be set before Enter, which looks the state up in the dictionary and
        // hands the owner to OnEnter.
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

    /// <summary>Exits the current state first, even when reentering it.</summary>
    public void EnterState(TKey id)
    {
        _currentState?.OnExit(_owner);
        Enter(id);
    }

    public void EnterStateIfNotEntered(TKey id)
    {
        // Compares instances rather than IDs, so two IDs that map to the same state object count
        // as already entered. An unknown ID throws.
        if (_states[id] != _currentState)
            EnterState(id);
    }

    private void Enter(TKey id)
    {
        // Assigned before OnEnter, so the entered state already reads its own ID from Current.
        Current = id;
        _currentState = _states[id];
        _currentState.OnEnter(_owner);
    }
}
