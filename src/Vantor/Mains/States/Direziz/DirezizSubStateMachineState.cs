namespace Vantor;

/// <summary>Runs a state machine of its own, evaluated every frame, and other states beside it.</summary>
public sealed class DirezizSubStateMachineState : DirezizActorState
{
    private readonly Action _onUpdate;
    private List<IActorState> _parallelStates = [];
    private IUpdateBehaviour? _updates;

    public DirezizSubStateMachineState() => _onUpdate = StateMachine.EvaluateTransitions;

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
        foreach (var state in _parallelStates)
            state.CheckoutEnter(Main);
        StateMachine.Start(Main, InitialState);
        (_updates = UpdateBehaviour).onUpdate += _onUpdate;
    }

    protected override void OnExit()
    {
        if (_updates is null)
            return;
        foreach (var state in _parallelStates)
            state.CheckoutExit();
        _updates.onUpdate -= _onUpdate;
        _updates = null;
        StateMachine.Finish();
    }
}
