using System.Collections.Immutable;

namespace Vantor;

/// <summary>A state machine whose states and transitions are registered in code. The owner updates it.</summary>
public class StateMachine<T>(T owner)
{
    private readonly List<State<T>> _stateList = [];
    private readonly Dictionary<State<T>, ImmutableArray<Transition<T>>> _transitions = [];

    public T Owner { get; } = owner;

    public State<T>? CurrentState { get; private set; }

    public State<T>? InitialState { get; private set; }

    public bool IsInitialized { get; private set; }

    public bool IsStarted { get; private set; }

    public virtual void RegisterState(State<T> state) => _stateList.Add(state);

    public virtual void Initialize()
    {
        foreach (var state in _stateList)
            state.OnInitializeStateMachine();
        IsInitialized = true;
    }

    public virtual void Start(State<T> startingState)
    {
        InitialState = CurrentState = startingState;
        foreach (var state in _stateList)
            state.OnStartStateMachine();
        startingState.OnEnter();
        IsStarted = true;
    }

    public virtual void AddTransition(Transition<T> transition) =>
        _transitions[transition.FromState] = From(transition.FromState).Add(transition);

    public virtual void RemoveTransition(Transition<T> transition) =>
        _transitions[transition.FromState] = From(transition.FromState).Remove(transition);

    /// <summary>
    /// Exits the current state and enters the given one, which may be the same. Unregistered states are ignored.
    /// </summary>
    public virtual void EnterState(State<T> state)
    {
        if (IsStarted && IsInitialized && _stateList.Contains(state))
            ChangeTo(state);
    }

    /// <summary>Updates the current state and takes the first transition whose condition is true.</summary>
    public virtual void Update()
    {
        if (!IsStarted || !IsInitialized)
            return;
        CurrentState!.OnUpdate();
        foreach (var transition in From(CurrentState))
        {
            if (!transition.Evaluate(this))
                continue;
            ChangeTo(transition.ToState);
            return;
        }
    }

    private ImmutableArray<Transition<T>> From(State<T> state) => _transitions.GetValueOrDefault(state, []);

    private void ChangeTo(State<T> state)
    {
        CurrentState!.OnExit();
        CurrentState = state;
        state.OnEnter();
    }
}
