/*
 * Runs states held by ID, with switches that can redirect the machine from any state. Start
 * notifies the states and switches, then enters the starting state; each Update updates the
 * current state, asks it and then the switches for the next ID, and makes the change. A switch's
 * answer outranks the state's. Stop only notifies, so CurrentStateID keeps naming the last state
 * until the next Start.
 */
namespace Vantor;

/// <summary>A state machine whose states return the ID of the next state, or a special ID to stay.</summary>
public class LightStateMachine<TUID>
    where TUID : notnull
{
    private readonly Dictionary<TUID, LightState<TUID>> _lightStates = [];
    private readonly List<LightAnyStateSwitch<TUID>> _anySwitches;
    private readonly TUID _stayID;
    private readonly LightState<TUID> _startingState;
    private LightState<TUID>? _currentState;

    public LightStateMachine(
        TUID stayID,
        LightState<TUID> startingState,
        IEnumerable<LightAnyStateSwitch<TUID>>? anyStateSwitches,
        IEnumerable<LightState<TUID>> states
    )
    {
        _stayID = stayID;
        _startingState = startingState;
        _anySwitches = [.. anyStateSwitches ?? []];
        foreach (var state in states)
            _lightStates[state.UniqueID] = state;
        // Callers may leave the starting state out of the list; TryAdd keeps an entry that the
        // list already gave for its ID.
        _lightStates.TryAdd(startingState.UniqueID, startingState);
    }

    /// <summary>The arguments are the previous and the new state ID.</summary>
    public event Action<TUID, TUID>? onStateChanged;

    public bool IsRunning { get; private set; }

    public TUID CurrentStateID => (_currentState ?? _startingState).UniqueID;

    public void Start()
    {
        if (IsRunning)
            Stop();
        foreach (var state in _lightStates.Values)
            state.OnMachineStart();
        foreach (var anySwitch in _anySwitches)
            anySwitch.OnMachineStart();
        Enter(_startingState);
        // Set after OnEnter, so the starting state still sees IsRunning as false while it is being
        // entered.
        IsRunning = true;
    }

    /// <summary>Notifies the states that the machine stops, without exiting the current state.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        foreach (var state in _lightStates.Values)
            state.OnMachineStop();
        foreach (var anySwitch in _anySwitches)
            anySwitch.OnMachineStop();
        IsRunning = false;
    }

    /// <summary>Starts the machine if it is stopped. Changes state at most once per call.</summary>
    public void Update()
    {
        if (!IsRunning)
            Start();
        _currentState!.OnUpdate();
        var next = _currentState.EvaluateTransition();
        // The state has already evaluated its own transition, even when a switch overrides it. The
        // first switch with a non-stay ID wins and later ones are not asked.
        foreach (var anySwitch in _anySwitches)
        {
            var result = anySwitch.EvaluateTransition();
            if (IsStay(result))
                continue;
            next = result;
            break;
        }
        if (IsStay(next))
            return;
        if (!_lightStates.TryGetValue(next, out var state))
        {
            Log.Info($"Unrecognized id = {next} by {_currentState.GetType().Name}");
            return;
        }
        // Read before Enter replaces the current state, because the event needs the old ID. An ID
        // equal to the current one still exits and reenters the state.
        var previous = _currentState.UniqueID;
        _currentState.OnExit();
        Enter(state);
        onStateChanged?.Invoke(previous, next);
    }

    private bool IsStay(TUID id) => EqualityComparer<TUID>.Default.Equals(id, _stayID);

    private void Enter(LightState<TUID> state)
    {
        _currentState = state;
        state.OnEnter();
    }
}
