using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// Runs one state at a time for a main and takes a transition when its condition is true. Priority: callback
/// transitions, superseding any-state assets, the current state's assets, then other any-state assets.
/// </summary>
public class ActorStateMachine
{
    /// <summary>More state changes than this in one evaluation indicate a transition loop.</summary>
    private const int MaxConsecutiveChanges = 100;

    private readonly CallbackTransitions _callbackTransitions = new();
    private readonly AssetTransitions _assetTransitions = new();
    private readonly CallbackList<Action<IActorState?, IActorState, IActorStateTransition?>> _stateTransition = new();
    private IMainBehaviour _actor;
    private IScriptableObjectPool? _scriptableObjectPool;
    private IActorState? _currentState;
    private IActorState? _pendingState;
    private bool _isChanging;
    private bool _isEvaluating;
    private bool _isFinishPending;

    /// <summary>
    /// Raised on start and on every change, with the old state, the new state and the transition taken.
    /// </summary>
    public event Action<IActorState?, IActorState, IActorStateTransition?> onStateTransition
    {
        add => _stateTransition.Add(value);
        remove => _stateTransition.Remove(value);
    }

    public bool IsInitialized { get; private set; }

    public bool IsRunning { get; private set; }

    public IActorState? CurrentState => _currentState;

    /// <summary>
    /// Sets the bindings and the pool for asset states and transitions. A second call adds to the existing bindings.
    /// </summary>
    public void Initialize(List<ActorStateBinding> assetStateBindings, IScriptableObjectPool? scriptableObjectPool)
    {
        _scriptableObjectPool = scriptableObjectPool;
        _assetTransitions.Add(assetStateBindings, scriptableObjectPool);
        IsInitialized = true;
    }

    public void Start(IMainBehaviour actor, IActorState initialActorState)
    {
        if (!IsInitialized)
        {
            Log.Error("You have to initialize this state machine first!");
            return;
        }
        if (IsRunning)
        {
            Log.Error("State machine is already running. You have to Finish it in order to start it again.");
            return;
        }
        _actor = actor;
        _currentState = initialActorState.TakeInstance(_scriptableObjectPool, actor);
        _assetTransitions.Start(actor);
        _assetTransitions.StartOwn(_currentState);
        if (actor.CanDebug)
            Log.Info($"{actor.Name} Will be starting with initial state {_currentState}", actor);
        _isChanging = true;
        try
        {
            _currentState.CheckoutEnter(actor);
            _stateTransition.Raise(null, _currentState, null);
        }
        finally
        {
            // Set even if the enter threw, so that the state is exited normally later.
            IsRunning = true;
            _isChanging = false;
        }
        if (_isFinishPending)
        {
            ExitAndEnd();
            return;
        }
        EnterPendingState();
        EvaluateTransitions();
        if (actor.CanDebug)
            Log.Info(actor.Name + " state machine started...", actor);
    }

    public void Finish()
    {
        if (!IsInitialized)
        {
            Log.Error("You have to initialize this state machine first!");
            return;
        }
        if (!IsRunning && !_isChanging)
        {
            Log.Error("State machine is already NOT running. You have to Start it in order to finish it.");
            return;
        }
        if (_actor.CanDebug)
            Log.Info($"{_actor.Name} ending state machine with state {_currentState}", _actor);
        if (_isChanging)
        {
            _isFinishPending = true;
            return;
        }
        ExitAndEnd();
    }

    /// <summary>Takes transitions until no condition is true.</summary>
    public void EvaluateTransitions()
    {
        // A state change in progress evaluates the transitions itself when it completes.
        if (_isChanging || _isEvaluating)
            return;
        _isEvaluating = true;
        try
        {
            for (var changes = 0; _currentState is not null && FindNext(out var next, out var transition); changes++)
            {
                if (changes == MaxConsecutiveChanges)
                {
                    Log.Error($"{_actor.Name}: transition loop detected; the machine stays in {_currentState.Name}.");
                    return;
                }
                ChangeState(next, transition);
            }
        }
        finally
        {
            _isEvaluating = false;
        }
    }

    /// <summary>Changes to the state immediately.</summary>
    public void SetState(IActorState state)
    {
        ChangeState(state, null);
        EvaluateTransitions();
    }

    /// <summary>Immediately takes the active transition for this trigger.</summary>
    public void SetImmediateTransition(TriggerActorStateTransition transition)
    {
        if (_assetTransitions.GetActiveTrigger(transition) is not { } active)
        {
            Log.Error($"{_actor?.Name} has no active trigger {transition.Name}.");
            return;
        }
        ChangeState(active.ToState, active);
        EvaluateTransitions();
    }

    public bool ContainsTrigger(TriggerActorStateTransition asset) =>
        _assetTransitions.GetActiveTrigger(asset) is not null;

    public void PrimeTrigger(TriggerActorStateTransition asset) =>
        _assetTransitions.GetActiveTrigger(asset)?.PrimeTrigger();

    public void CancelTrigger(TriggerActorStateTransition asset) =>
        _assetTransitions.GetActiveTrigger(asset)?.CancelTrigger();

    public void AddCallbackTransition(CallbackTransitionInfo transitionInfo) =>
        _callbackTransitions.Add(transitionInfo);

    /// <summary>Removes one equal transition.</summary>
    public void RemoveCallbackTransition(CallbackTransitionInfo transitionInfo) =>
        _callbackTransitions.Remove(transitionInfo);

    /// <summary>
    /// Adds a transition taken when the source state finishes. It applies from the next time that state is entered.
    /// </summary>
    public void AddFinishTransition(IActorState fromState, IActorState toState) =>
        _assetTransitions.AddFinishRule(fromState, toState);

    private bool FindNext([NotNullWhen(true)] out IActorState? next, out IActorStateTransition? transition)
    {
        var current = _currentState!;
        if (_callbackTransitions.FindTransition(current.RealReference) is { } callback)
            (next, transition) = (callback.ToState, callback);
        else
            (next, transition) = _assetTransitions.FindTransition(current);
        // A condition may have changed the state itself, or finished the machine.
        return next is not null && _currentState == current;
    }

    private void ChangeState(IActorState toState, IActorStateTransition? transition)
    {
        if (_isChanging)
        {
            _pendingState = toState;
            return;
        }
        if (_currentState is null)
        {
            Log.Error("You have to Start this state machine in order to set its state.");
            return;
        }
        if (_actor.CanDebug)
        {
            Log.Info($"{_actor.Name} Will be starting a new state with name = {toState.Name} - {toState}", _actor);
            Log.Info($"{_actor.Name} exiting it's current state {_currentState}", _actor);
        }

        // Changes requested while the old state exits are deferred until the new state has been entered.
        _isChanging = true;
        try
        {
            var old = _currentState;
            old.CheckoutExit();
            var target = toState.TakeInstance(_scriptableObjectPool, _actor);
            transition?.OnTransition(_actor, old, target);
            _stateTransition.Raise(old, target, transition);
            old.ReturnInstance(_scriptableObjectPool);
            _assetTransitions.StopOwn();
            _currentState = target;
            _assetTransitions.StartOwn(target);
        }
        finally
        {
            _isChanging = false;
        }
        if (_isFinishPending)
        {
            End();
            return;
        }
        _currentState.CheckoutEnter(_actor);
        EnterPendingState();
    }

    private void EnterPendingState()
    {
        if (_pendingState is not { } pending)
            return;
        _pendingState = null;
        ChangeState(pending, null);
    }

    /// <summary>Changes requested while the last state exits are discarded.</summary>
    private void ExitAndEnd()
    {
        _isChanging = true;
        try
        {
            _currentState!.CheckoutExit();
        }
        finally
        {
            _isChanging = false;
            End();
        }
    }

    private void End()
    {
        _isFinishPending = false;
        _pendingState = null;
        _assetTransitions.Stop();
        _currentState?.ReturnInstance(_scriptableObjectPool);
        _currentState = null;
        IsRunning = false;
        if (_actor.CanDebug)
            Log.Info(_actor.Name + " state machine finished...", _actor);
    }
}
