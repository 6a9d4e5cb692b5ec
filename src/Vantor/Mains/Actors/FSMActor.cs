/*
 * Maps Begin and Stop onto states of the inherited root machine. Bindings move the machine on when
 * a state finishes: initialize to inactive, beginning to active, stopping to inactive. Begin and
 * Stop force the beginning or stopping state and register the state whose entry completes the
 * request, so completion is signalled by the machine's transition and not by the call itself.
 */
namespace Vantor;

/// <summary>An actor driven by a state machine with inactive, beginning, active and stopping states.</summary>
public class FSMActor : RootMachineActor
{
    [Serialized]
    protected StateField _beginningState = new();

    [Serialized]
    protected StateField _stoppingState = new();

    [Serialized]
    protected StateField _inactiveState = new();

    [Serialized]
    protected StateField _activeState = new();

    public override void Begin()
    {
        base.Begin();
        // Registered before SetState, so that a machine that reaches the active state within that
        // call is still noticed.
        CompleteBeginIn(_activeState);
        LogIfDebugging("Setting beginning state");
        _rootStateMachine.SetState(_beginningState.State);
    }

    public override void Stop()
    {
        base.Stop();
        CompleteStopIn(_inactiveState);
        _rootStateMachine.SetState(_stoppingState.State);
    }

    protected override void InitializeAction()
    {
        base.InitializeAction();
        InitializeStates(_initializeState, _activeState, _inactiveState, _beginningState, _stoppingState);
        // The bindings are set up once; a repeated initialization only starts the machine again
        // from the initialize state.
        if (!_rootStateMachine.IsInitialized)
        {
            List<ActorStateBinding> bindings =
            [
                ActorStateBinding.OnFinish(_initializeState.State, _inactiveState.State),
                ActorStateBinding.OnFinish(_beginningState.State, _activeState.State),
                ActorStateBinding.OnFinish(_stoppingState.State, _inactiveState.State),
            ];
            // Overrides may add to the list, so this has to come before the machine receives it.
            OnPrepareRootStateMachineBindings(bindings);
            _rootStateMachine.Initialize(bindings, SOPool);
        }
        _rootStateMachine.Start(this, _initializeState.State);
    }

    /// <summary>Adds the transitions from inactive to beginning and from active to stopping.</summary>
    protected virtual void OnPrepareRootStateMachineBindings(List<ActorStateBinding> bindings)
    {
        AddTransition(_inactiveState, _beginningState, OnEvaluateBegin, OnTransitionToBeginning);
        AddTransition(_activeState, _stoppingState, OnEvaluateStop, OnTransitionToStopping);
    }

    /// <summary>
    /// With the default false this transition is not taken, and the actor stays inactive until
    /// Begin.
    /// </summary>
    protected virtual bool OnEvaluateBegin() => false;

    protected virtual bool OnEvaluateStop() => false;

    protected virtual void OnTransitionToBeginning(IMainBehaviour actor, IActorState? from, IActorState to) { }

    protected virtual void OnTransitionToStopping(IMainBehaviour actor, IActorState? from, IActorState to) { }
}
