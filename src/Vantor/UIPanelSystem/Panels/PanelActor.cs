namespace Vantor;

/// <summary>A panel whose phases are authored states. Showing it begins the actor and hiding it stops the actor; the immediate forms do neither.</summary>
public class PanelActor : RootMachineActor, IAppearableActor, IPanelKeyOwner
{
    [Serialized]
    private UIPanelKey? _panelKey;

    /// <summary>Runs from initialization until the actor finishes.</summary>
    [Serialized]
    private StateField _parallelAlwaysState = new();

    [Serialized]
    private StateField _hiddenState = new();

    [Serialized]
    private StateField _showingState = new();

    [Serialized]
    private StateField _hidingState = new();

    [Serialized]
    private StateField _visibleState = new();

    [Serialized]
    private StateField _immediateHidingState = new();

    [Serialized]
    private StateField _immediateShowingState = new();

    public virtual UIPanelKey? PanelKey => _panelKey;

    public override void Begin()
    {
        base.Begin();
        CompleteBeginIn(_visibleState);
        StartShowing(_showingState);
    }

    public override void Stop()
    {
        base.Stop();
        CompleteStopIn(_hiddenState);
        _rootStateMachine.SetState(_hidingState.State);
    }

    public virtual void Show()
    {
        if (!IsIn(_visibleState))
            Begin();
    }

    public virtual void ImmediateShow()
    {
        if (!IsIn(_visibleState))
            StartShowing(_immediateShowingState);
    }

    public virtual void Hide()
    {
        if (!IsIn(_hiddenState))
            Stop();
    }

    public virtual void ImmediateHide()
    {
        if (!IsIn(_hiddenState))
            _rootStateMachine.SetState(_immediateHidingState.State);
    }

    protected override void InitializeAction()
    {
        base.InitializeAction();
        InitializeStates(_parallelAlwaysState);
        _parallelAlwaysState.State.CheckoutEnter(this);
        InitializeStates(_initializeState, _visibleState, _hiddenState, _showingState, _hidingState);
        InitializeStates(_immediateHidingState, _immediateShowingState);
        if (!_rootStateMachine.IsInitialized)
        {
            List<ActorStateBinding> bindings =
            [
                ActorStateBinding.OnFinish(_initializeState.State, _hiddenState.State),
                ActorStateBinding.OnFinish(_showingState.State, _visibleState.State),
                ActorStateBinding.OnFinish(_hidingState.State, _hiddenState.State),
                ActorStateBinding.OnFinish(_immediateHidingState.State, _hiddenState.State),
                ActorStateBinding.OnFinish(_immediateShowingState.State, _visibleState.State),
            ];
            OnPrepareRootStateMachineBindings(bindings);
            _rootStateMachine.Initialize(bindings, SOPool);
        }
        RequireInitializeState();
        _rootStateMachine.Start(this, _initializeState.State);
    }

    protected override void FinishAction()
    {
        base.FinishAction();
        _parallelAlwaysState.State.CheckoutExit();
    }

    /// <summary>Adds the transitions by which a subclass opens or closes itself through the evaluate hooks.</summary>
    protected virtual void OnPrepareRootStateMachineBindings(List<ActorStateBinding> bindings)
    {
        AddTransition(_hiddenState, _showingState, OnEvaluateBegin, OnTransitionToBeginning);
        AddTransition(_visibleState, _hidingState, OnEvaluateStop, OnTransitionToStopping);
        AddTransition(_visibleState, _immediateHidingState, OnEvaluateImmediateStop, OnTransitionToImmediateStopping);
        AddTransition(_hiddenState, _immediateShowingState, OnEvaluateImmediateBegin, OnTransitionToImmediateBeginning);
    }

    protected virtual bool OnEvaluateBegin() => false;

    protected virtual bool OnEvaluateStop() => false;

    protected virtual bool OnEvaluateImmediateBegin() => false;

    protected virtual bool OnEvaluateImmediateStop() => false;

    protected virtual void OnTransitionToBeginning(IMainBehaviour actor, IActorState? from, IActorState to) { }

    protected virtual void OnTransitionToStopping(IMainBehaviour actor, IActorState? from, IActorState to) { }

    protected virtual void OnTransitionToImmediateBeginning(IMainBehaviour actor, IActorState? from, IActorState to) { }

    protected virtual void OnTransitionToImmediateStopping(IMainBehaviour actor, IActorState? from, IActorState to) { }

    private bool IsIn(StateField phase) => _rootStateMachine.CurrentState?.RealReference == phase.State;

    private void StartShowing(StateField phase)
    {
        LogIfDebugging("Setting showing state");
        _rootStateMachine.SetState(phase.State);
    }
}
