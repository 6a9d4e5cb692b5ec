namespace Vantor;

/// <summary>An actor whose life is a state machine: it rests inactive or active, and begins and stops through states that take their time.</summary>
public class FSMActor
    : Actor,
        IUpdateBehaviour,
        IFixedUpdateBehaviour,
        IActionKeyInvokable,
        IFrameTick,
        IStepTick,
        IAfterFrameTick
{
    [Serialized]
    private ActionKey? _initializeKey;

    [Serialized]
    private ActionKey? _beginKey;

    [Serialized]
    private ActionKey? _stopKey;

    [Serialized]
    private StateField _initializeState = new();

    [Serialized]
    protected StateField _beginningState = new();

    [Serialized]
    protected StateField _stoppingState = new();

    [Serialized]
    protected StateField _inactiveState = new();

    [Serialized]
    protected StateField _activeState = new();

    protected readonly ActorStateMachine _rootStateMachine = new();
    private readonly CallbackList<Action> _update = new();
    private readonly CallbackList<Action> _fixedUpdate = new();
    private readonly CallbackList<Action> _lateUpdate = new();
    private bool _awaitsActive;
    private bool _awaitsInactive;

    public event Action onUpdate
    {
        add => _update.Add(value);
        remove => _update.Remove(value);
    }

    public event Action onFixedUpdate
    {
        add => _fixedUpdate.Add(value);
        remove => _fixedUpdate.Remove(value);
    }

    public event Action onLateUpdate
    {
        add => _lateUpdate.Add(value);
        remove => _lateUpdate.Remove(value);
    }

    public virtual void Invoke(ActionKey key) => ActorKeys.Invoke(this, key, _initializeKey, _beginKey, _stopKey);

    public override void Begin()
    {
        base.Begin();
        if (CanDebug)
            Log.Info("Begin " + Name, this);
        if (!_awaitsActive)
            _rootStateMachine.onStateTransition += TrackActive;
        _awaitsActive = true;
        if (CanDebug)
            Log.Info("Setting beginning state", this);
        _rootStateMachine.SetState(_beginningState.State);
    }

    public override void Stop()
    {
        base.Stop();
        if (CanDebug)
            Log.Info("Stop " + Name, this);
        if (!_awaitsInactive)
            _rootStateMachine.onStateTransition += TrackInactive;
        _awaitsInactive = true;
        _rootStateMachine.SetState(_stoppingState.State);
    }

    public void FrameTick()
    {
        if (!IsInitialized)
            return;
        _rootStateMachine.EvaluateTransitions();
        _update.RaiseTick(this);
    }

    public void StepTick()
    {
        if (IsInitialized)
            _fixedUpdate.RaiseTick(this);
    }

    public void AfterFrameTick()
    {
        if (IsInitialized)
            _lateUpdate.RaiseTick(this);
    }

    protected override void InitializeAction()
    {
        base.InitializeAction();
        foreach (
            var field in (ReadOnlySpan<StateField>)
                [_initializeState, _activeState, _inactiveState, _beginningState, _stoppingState]
        )
            (field.State as IInitializedSubState)?.Initialize(SOPool);
        if (!_rootStateMachine.IsInitialized)
        {
            List<ActorStateBinding> bindings =
            [
                ActorStateBinding.OnFinish(_initializeState.State, _inactiveState.State),
                ActorStateBinding.OnFinish(_beginningState.State, _activeState.State),
                ActorStateBinding.OnFinish(_stoppingState.State, _inactiveState.State),
            ];
            OnPrepareRootStateMachineBindings(bindings);
            _rootStateMachine.Initialize(bindings, SOPool);
        }
        _rootStateMachine.Start(this, _initializeState.State);
    }

    protected override void FinishAction()
    {
        base.FinishAction();
        _rootStateMachine.Finish();
    }

    /// <summary>Adds what leads from inactive to beginning and from active to stopping.</summary>
    protected virtual void OnPrepareRootStateMachineBindings(List<ActorStateBinding> bindings)
    {
        AddTransition(_inactiveState, _beginningState, OnEvaluateBegin, OnTransitionToBeginning);
        AddTransition(_activeState, _stoppingState, OnEvaluateStop, OnTransitionToStopping);
    }

    protected virtual bool OnEvaluateBegin() => false;

    protected virtual bool OnEvaluateStop() => false;

    protected virtual void OnTransitionToBeginning(IMainBehaviour actor, IActorState? from, IActorState to) { }

    protected virtual void OnTransitionToStopping(IMainBehaviour actor, IActorState? from, IActorState to) { }

    private void AddTransition(
        StateField from,
        StateField to,
        Func<bool> condition,
        Action<IMainBehaviour, IActorState?, IActorState> whenTaken
    ) =>
        _rootStateMachine.AddCallbackTransition(
            new()
            {
                Callback = condition,
                TransitionCallback = whenTaken,
                FromState = from.State,
                ToState = to.State,
                DisallowReenter = true,
            }
        );

    private void TrackActive(IActorState? from, IActorState to, IActorStateTransition? transition)
    {
        if (to.RealReference != _activeState.State)
            return;
        _rootStateMachine.onStateTransition -= TrackActive;
        _awaitsActive = false;
        CheckoutBegin();
    }

    private void TrackInactive(IActorState? from, IActorState to, IActorStateTransition? transition)
    {
        if (to.RealReference != _inactiveState.State)
            return;
        _rootStateMachine.onStateTransition -= TrackInactive;
        _awaitsInactive = false;
        CheckoutStop();
    }
}
