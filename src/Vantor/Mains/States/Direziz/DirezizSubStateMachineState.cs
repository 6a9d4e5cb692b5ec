/*
 * Runs an ActorStateMachine inside a single state, beside a list of parallel states. Initialize
 * supplies the bindings and the parallel states. Entering goes through the parallel states, then
 * starts the machine from InitialState, then registers the listener that evaluates transitions
 * each frame; exiting undoes these steps.
 */
namespace Vantor;

/// <summary>Runs a nested state machine, evaluated every frame, with other states in parallel.</summary>
public sealed class DirezizSubStateMachineState : DirezizActorState
{
    private readonly UpdateListener _frames = new();
    private List<IActorState> _parallelStates = [];

    public DirezizSubStateMachineState() => _frames.onInvoked = StateMachine.EvaluateTransitions;

    public ActorStateMachine StateMachine { get; } = new();

    public IActorState InitialState { get; set; } = new DirezizEmptyState();

    public void Initialize(
        IScriptableObjectPool? soPool,
        List<ActorStateBinding> bindings,
        IActorState[]? parallelStates = null
    )
    {
        if (parallelStates is not null)
            _parallelStates = [.. parallelStates];
        foreach (var state in _parallelStates)
            state.TryInitializeIfInitializedSubState(soPool);
        StateMachine.Initialize(bindings, soPool);
    }

    protected override void OnEnter()
    {
        // A state that is entered may make the owner exit this one.
        foreach (var state in _parallelStates)
            if (IsRunning)
                state.CheckoutEnter(Main);
        // If a parallel state caused an exit, OnExit has already run, and a machine started now
        // would miss its Finish call.
        if (IsRunning)
            StateMachine.Start(Main, InitialState);
        if (IsRunning)
            _frames.RegisterTry(UpdateBehaviour);
    }

    protected override void OnExit()
    {
        // An exit during OnEnter can leave later parallel states unentered, so the running ones
        // alone are exited.
        foreach (var state in _parallelStates)
            if (state.IsRunning)
                state.CheckoutExit();
        _frames.UnregisterTry();
        if (StateMachine.CurrentState is not null)
            StateMachine.Finish();
    }
}
