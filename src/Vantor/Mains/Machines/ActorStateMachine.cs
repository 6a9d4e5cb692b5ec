using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// Runs one state at a time for a main and moves on when a transition holds. In each evaluation callbacks come before assets,
/// transitions from any state that supersede before the current state's own, and those before the rest.
/// </summary>
public class ActorStateMachine
{
    /// <summary>More changes than this within one evaluation mean transitions that hold in a circle.</summary>
    private const int MaxConsecutiveChanges = 100;

    private readonly CallbackTransitions _callbackTransitions = new();
    private readonly AssetTransitions _assetTransitions = new();
    private readonly CallbackList<Action<IActorState?, IActorState, IActorStateTransition?>> _stateTransition = new();
    private IMainBehaviour _actor;
    private IScriptableObjectPool? _scriptableObjectPool;
    private IActorState? _currentState;
    private IActorState? _askedState;
    private bool _isChanging;
    private bool _isEvaluating;
    private bool _finishAsked;

    /// <summary>Old state, new state and the transition taken, at the start and at every change.</summary>
    public event Action<IActorState?, IActorState, IActorStateTransition?> onStateTransition
    {
        add => _stateTransition.Add(value);
        remove => _stateTransition.Remove(value);
    }

    public bool IsInitialized { get; private set; }

    public bool IsRunning { get; private set; }

    public IActorState? CurrentState => _currentState;

    /// <summary>Takes the bindings and the pool for asset states and transitions. A second call adds its bindings to the first one's.</summary>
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
            // Also when the state failed to enter: it is left like any other then.
            IsRunning = true;
            _isChanging = false;
        }
        if (_finishAsked)
        {
            LeaveAndEnd();
            return;
        }
        FollowAsked();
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
            _finishAsked = true;
            return;
        }
        LeaveAndEnd();
    }

    /// <summary>Follows the transitions that hold now, until none does.</summary>
    public void EvaluateTransitions()
    {
        // A change of state that is under way evaluates by itself once it is done.
        if (_isChanging || _isEvaluating)
            return;
        _isEvaluating = true;
        try
        {
            for (var changes = 0; _currentState is not null && FindNext(out var next, out var transition); changes++)
            {
                if (changes == MaxConsecutiveChanges)
                {
                    Log.Error(
                        $"{_actor.Name}: transitions hold in a circle, the machine stays in {_currentState.Name}."
                    );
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

    /// <summary>Changes to the state at once.</summary>
    public void SetState(IActorState state)
    {
        ChangeState(state, null);
        EvaluateTransitions();
    }

    /// <summary>Takes the live transition of that trigger at once.</summary>
    public void SetImmediateTransition(TriggerActorStateTransition transition)
    {
        if (_assetTransitions.Live(transition) is not { } live)
        {
            Log.Error($"{_actor?.Name} has no live trigger {transition.Name}.");
            return;
        }
        ChangeState(live.ToState, live);
        EvaluateTransitions();
    }

    public bool ContainsTrigger(TriggerActorStateTransition asset) => _assetTransitions.Live(asset) is not null;

    public void PrimeTrigger(TriggerActorStateTransition asset) => _assetTransitions.Live(asset)?.PrimeTrigger();

    public void CancelTrigger(TriggerActorStateTransition asset) => _assetTransitions.Live(asset)?.CancelTrigger();

    public void AddCallbackTransition(CallbackTransitionInfo transitionInfo) =>
        _callbackTransitions.Add(transitionInfo);

    /// <summary>Removes one equal transition.</summary>
    public void RemoveCallbackTransition(CallbackTransitionInfo transitionInfo) =>
        _callbackTransitions.Remove(transitionInfo);

    /// <summary>Goes on to another state when one has finished; counts from the next time that one is entered.</summary>
    public void AddFinishTransition(IActorState fromState, IActorState toState) =>
        _assetTransitions.AddFinishRule(fromState, toState);

    private bool FindNext([NotNullWhen(true)] out IActorState? next, out IActorStateTransition? transition)
    {
        if (_callbackTransitions.FindHolding(_currentState!.RealReference) is { } holding)
            (next, transition) = (holding.ToState, holding);
        else
            (next, transition) = _assetTransitions.FindHolding(_currentState);
        return next is not null;
    }

    private void ChangeState(IActorState toState, IActorStateTransition? transition)
    {
        if (_isChanging)
        {
            _askedState = toState;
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

        // What a state or a listener asks for while the old state is left waits until the new one stands.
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
        if (_finishAsked)
        {
            End();
            return;
        }
        _currentState.CheckoutEnter(_actor);
        FollowAsked();
    }

    private void FollowAsked()
    {
        if (_askedState is not { } asked)
            return;
        _askedState = null;
        ChangeState(asked, null);
    }

    /// <summary>What the last state asks for while it is left comes too late.</summary>
    private void LeaveAndEnd()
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
        _finishAsked = false;
        _askedState = null;
        _assetTransitions.Stop();
        _currentState?.ReturnInstance(_scriptableObjectPool);
        _currentState = null;
        IsRunning = false;
        if (_actor.CanDebug)
            Log.Info(_actor.Name + " state machine finished...", _actor);
    }
}
