/*
 * Gives derived actors a root state machine, key input and tick lists. Derived classes initialize
 * their states, set up and start the machine, and call CompleteBeginIn or CompleteStopIn when a
 * begin or stop is requested. The machine's onStateTransition then reaches TrackBegin or
 * TrackStop, which report completion through CheckoutBegin or CheckoutStop. FinishAction ends the
 * machine.
 */
namespace Vantor;

/// <summary>
/// An actor that runs a root state machine from initialization to finish and evaluates it every frame.
/// </summary>
public abstract class RootMachineActor : Actor, ITickRelay, IActionKeyInvokable, IFrameTick, IStepTick, IAfterFrameTick
{
    [Serialized]
    private ActionKey? _initializeKey;

    [Serialized]
    private ActionKey? _beginKey;

    [Serialized]
    private ActionKey? _stopKey;

    /// <summary>The root machine's initial state.</summary>
    [Serialized]
    protected StateField _initializeState = new();

    protected readonly ActorStateMachine _rootStateMachine = new();
    private readonly TickHandlers _ticks = new();
    /// <summary>
    /// The state whose entry completes a pending begin. It is non-null only while TrackBegin is
    /// subscribed, and CompleteBeginIn relies on that.
    /// </summary>
    private StateField? _completesBegin;
    private StateField? _completesStop;

    public event Action onLateUpdate
    {
        add => _ticks.LateUpdate.Add(value);
        remove => _ticks.LateUpdate.Remove(value);
    }

    TickHandlers ITickRelay.Ticks => _ticks;

    public virtual void Invoke(ActionKey key) => ActorKeys.Invoke(this, key, _initializeKey, _beginKey, _stopKey);

    public override void Begin()
    {
        base.Begin();
        if (CanDebug)
            Log.Info("Begin " + Name, this);
    }

    public override void Stop()
    {
        base.Stop();
        if (CanDebug)
            Log.Info("Stop " + Name, this);
    }

    public void FrameTick()
    {
        // Tests IsInitialized and not IsRunning, because the machine also has to make transitions
        // while the actor is inactive.
        if (!IsInitialized)
            return;
        // Transitions come first, so the Update handlers of this frame run with the state just
        // chosen.
        _rootStateMachine.EvaluateTransitions();
        _ticks.Update.RaiseTick(this);
    }

    public void StepTick()
    {
        if (IsInitialized)
            _ticks.FixedUpdate.RaiseTick(this);
    }

    public void AfterFrameTick()
    {
        if (IsInitialized)
            _ticks.LateUpdate.RaiseTick(this);
    }

    protected override void FinishAction()
    {
        base.FinishAction();
        _rootStateMachine.Finish();
    }

    protected void InitializeStates(params ReadOnlySpan<StateField> fields)
    {
        foreach (var field in fields)
            field.State.InitializeFor(this);
    }

    /// <summary>Logs an error if no initialize state is set; an empty state is used instead.</summary>
    protected void RequireInitializeState()
    {
        if (_initializeState.IsMissing)
            Log.Error("Initial Actor State is null " + Name, this);
    }

    /// <summary>Completes the begin just before the root machine next enters the state.</summary>
    protected void CompleteBeginIn(StateField state)
    {
        // Subscribes only when no begin is pending. With two subscriptions, TrackBegin would
        // remove just one and the other would stay behind.
        if (_completesBegin is null)
            _rootStateMachine.onStateTransition += TrackBegin;
        // The latest request wins: a second call before completion replaces the awaited state.
        _completesBegin = state;
    }

    /// <summary>Completes the stop just before the root machine next enters the state.</summary>
    protected void CompleteStopIn(StateField state)
    {
        // Begin and stop are tracked apart, so a pending begin neither blocks nor replaces a
        // pending stop.
        if (_completesStop is null)
            _rootStateMachine.onStateTransition += TrackStop;
        _completesStop = state;
    }

    protected void LogIfDebugging(string line)
    {
        if (CanDebug)
            Log.Info(line, this);
    }

    protected static CallbackTransitionInfo Transition(
        IActorState from,
        IActorState to,
        Func<bool> condition,
        Action<IMainBehaviour, IActorState?, IActorState> onTaken
    ) =>
        new()
        {
            Callback = condition,
            TransitionCallback = onTaken,
            FromState = from,
            ToState = to,
            DisallowReenter = true,
        };

    protected void AddTransition(
        StateField from,
        StateField to,
        Func<bool> condition,
        Action<IMainBehaviour, IActorState?, IActorState> onTaken
    ) => _rootStateMachine.AddCallbackTransition(Transition(from.State, to.State, condition, onTaken));

    private void TrackBegin(IActorState? from, IActorState to, IActorStateTransition? transition)
    {
        // With FSMActor, the entry into the beginning state is ignored here, and the later entry
        // into the active state passes.
        if (to.RealReference != _completesBegin?.State)
            return;
        // The request is cleared before CheckoutBegin, so that another begin requested during that
        // call registers afresh instead of being wiped.
        _rootStateMachine.onStateTransition -= TrackBegin;
        _completesBegin = null;
        CheckoutBegin();
    }

    private void TrackStop(IActorState? from, IActorState to, IActorStateTransition? transition)
    {
        if (to.RealReference != _completesStop?.State)
            return;
        _rootStateMachine.onStateTransition -= TrackStop;
        _completesStop = null;
        CheckoutStop();
    }
}
