namespace Vantor;

/// <summary>A state that runs a nested state machine while it is entered.</summary>
public class StateMachineComponent : MonoStateComponent, IInitializedSubState
{
    [Serialized]
    private RunnableASM _actorStateMachine = new();

    /// <summary>Evaluates only when the owner calls <see cref="Evaluate"/>.</summary>
    [Serialized]
    private bool _isManualUpdate;

    /// <summary>Seconds between evaluations; 0 evaluates every frame.</summary>
    [Serialized]
    private float _evaluateWaitTime;

    /// <summary>Also logs each evaluation, usually one per frame, if the main logs at all.</summary>
    [Serialized]
    private bool _logsEvaluations;

    private readonly UpdateListener _frames = new();
    private IMainBehaviour? _currentActor;

    public StateMachineComponent() => _frames.onInvoked = OnUpdate;

    public ActorStateMachine StateMachine => _actorStateMachine.StateMachine;

    public bool IsInitialized { get; private set; }

    public override StateFlags Flags => base.Flags | (IsInitialized ? StateFlags.Initialized : 0);

    protected virtual bool ForceManualUpdate => false;

    public virtual void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        if (_actorStateMachine.IsInitialized)
        {
            Log.Error($"This {Name} is already initialized something is wrong!", this);
            return;
        }
        _actorStateMachine.onInitializeWithData += OnInitializeWithData;
        _actorStateMachine.Initialize(scriptableObjectPool);
        IsInitialized = true;
    }

    /// <summary>Takes transitions until no condition is true.</summary>
    public void Evaluate()
    {
        OnBeforeEvaluate();
        if (_logsEvaluations && _currentActor is { CanDebug: true })
            Log.Info($"{_currentActor.Name} Evaluates state machine {this}", this);
        _actorStateMachine.EvaluateTransitions();
        OnAfterEvaluate();
    }

    public void SetState(IActorState actorState) => _actorStateMachine.SetState(actorState);

    /// <summary>Adds a conditional transition. A null source means any state.</summary>
    protected void AddCallbackTransition(IActorState? from, IActorState to, Func<bool> condition) =>
        _actorStateMachine.AddCallbackTransition(from, to, condition, null, disallowReenter: true);

    protected virtual void OnInitializeWithData(ActorStateMachineData data) { }

    protected virtual void OnVariableBlackboardReceivedAtEnter() { }

    protected virtual void OnBeforeEvaluate() { }

    protected virtual void OnAfterEvaluate() { }

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _currentActor = Main;
        _variableBlackboard = (Main as IVariableBlackboardOwner)?.VariableBlackboard;
        OnVariableBlackboardReceivedAtEnter();
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _actorStateMachine.Begin(Main);
        if (IsRunning && !_isManualUpdate && !ForceManualUpdate)
            _frames.RegisterTry(UpdateBehaviour);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _frames.UnregisterTry();
        // The machine was never started if the enter was rejected.
        if (StateMachine.CurrentState is not null)
            _actorStateMachine.Finish();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning)
            StateMachine.CurrentState?.UpdateDataRecursively(main);
    }

    private void OnUpdate()
    {
        if (_actorStateMachine.IsEvaluationDue(_evaluateWaitTime))
            Evaluate();
    }
}
