/*
 * Moves an actor through its states by reacting to their finish events. Begin enters the beginning
 * state, and MoveToRunning goes on to the running state once that finishes. Stop exits the
 * initialize, beginning and running states if they run and enters the stopping state, after which
 * the object may leave. Initialization has to come first, since it prepares the states and enters
 * the initialize and always-on ones. While Begin or Stop enters and exits states, _isChanging
 * makes nested calls to either return at once.
 */
namespace Vantor;

/// <summary>
/// An actor with a fixed sequence of states (initialize, beginning, running, stopping) and an optional always-on state.
/// </summary>
public class DirezizActor : Actor, ILateTickRelay, IFrameTick, IStepTick, IAfterFrameTick
{
    [Serialized]
    private bool _useAlwaysState;

    /// <summary>
    /// With <see cref="_useAlwaysState"/>, adds a second always-on state, entered before the initialize state.
    /// </summary>
    [Serialized]
    private bool _useAlwaysBeforeInitialize;

    [Serialized]
    private StateField _alwaysBeforeInitializeState = new();

    /// <summary>Runs from initialization until the actor finishes.</summary>
    [Serialized]
    private StateField _alwaysState = new();

    /// <summary>Runs from initialization until the next stop.</summary>
    [Serialized]
    private StateField _initializeState = new();

    [Serialized]
    private StateField _beginningState = new();

    /// <summary>Entered when the beginning state finishes.</summary>
    [Serialized]
    private StateField _runningState = new();

    [Serialized]
    private StateField _stoppingState = new();

    /// <summary>
    /// Takes effect through LeaveObject once the stopping state has finished, which can be long
    /// after Stop returns.
    /// </summary>
    [Serialized]
    private bool _stopMeansReturnPool;

    [Serialized]
    private bool _stopMeansSetActiveFalse;

    [Serialized]
    private bool _beginAtStart;

    private readonly TickHandlers _ticks = new();
    /// <summary>
    /// Kept in a field so that each subscribe and unsubscribe reuses one delegate instead of
    /// allocating another.
    /// </summary>
    private readonly Action<IActorState> _onBeginningFinish;
    private readonly Action<IActorState> _onStoppingFinish;
    private bool _isChanging;

    public DirezizActor() => (_onBeginningFinish, _onStoppingFinish) = (OnBeginningFinish, OnStoppingFinish);

    TickHandlers ITickRelay.Ticks => _ticks;

    private bool UsesAlwaysBeforeInitialize => _useAlwaysState && _useAlwaysBeforeInitialize;

    /// <summary>The states that a begin or a stop enters and exits can neither begin nor stop the actor meanwhile.</summary>
    public override void Begin()
    {
        if (IsRunning || _isChanging)
            return;
        if (CanDebug)
            Log.Info("Begin Direziz: " + Name, this);
        // Set before any state is entered, since IsRunning is still false here and would not hold
        // back a nested Begin.
        _isChanging = true;
        try
        {
            EnterBeginning();
        }
        finally
        {
            // Runs even when a state throws; otherwise the flag would stay set and later calls to
            // Begin and Stop would do nothing.
            _isChanging = false;
        }
        base.Begin();
        CheckoutBegin();
    }

    public override void Stop()
    {
        if (!IsRunning || _isChanging)
            return;
        if (CanDebug)
            Log.Info("Stop Direziz: " + Name, this);
        _isChanging = true;
        try
        {
            EnterStopping();
        }
        finally
        {
            _isChanging = false;
        }
        base.Stop();
        CheckoutStop();
    }

    public void FrameTick() => TickIfRunning(_ticks.Update);

    public void StepTick() => TickIfRunning(_ticks.FixedUpdate);

    public void AfterFrameTick() => TickIfRunning(_ticks.LateUpdate);

    protected override void InitializeAction()
    {
        base.InitializeAction();
        ConfiguredUpdateHandler?.InitializeIfNot();
        // The states in use are all initialized before the first is entered, so an entering state
        // finds the others ready.
        if (UsesAlwaysBeforeInitialize)
            _alwaysBeforeInitializeState.State.InitializeFor(this);
        if (_useAlwaysState)
            _alwaysState.State.InitializeFor(this);
        _initializeState.State.InitializeFor(this);
        _beginningState.State.InitializeFor(this);
        _runningState.State.InitializeFor(this);
        _stoppingState.State.InitializeFor(this);

        if (UsesAlwaysBeforeInitialize)
            _alwaysBeforeInitializeState.State.CheckoutEnter(this);
        _initializeState.State.CheckoutEnter(this);
        if (_useAlwaysState)
            _alwaysState.State.CheckoutEnter(this);
    }

    protected override void FinishAction()
    {
        base.FinishAction();
        // Exits in the reverse of the order in which InitializeAction enters the two. The
        // initialize state is left to EnterStopping.
        if (_useAlwaysState)
            ExitIfRunning(_alwaysState);
        if (UsesAlwaysBeforeInitialize)
            ExitIfRunning(_alwaysBeforeInitializeState);
    }

    protected override void OnStop()
    {
        base.OnStop();
        // A stopping state that finished on entry never got the _onStoppingFinish subscription, so
        // the object leaves here; a longer one leaves from OnStoppingFinish.
        if (_stoppingState.State.IsFinished)
            LeaveObject(_stopMeansReturnPool, _stopMeansSetActiveFalse);
    }

    protected override void OnUpdateDataRecursively()
    {
        base.OnUpdateDataRecursively();
        if (_useAlwaysState)
            _alwaysState.State.UpdateDataRecursively(this);
        if (UsesAlwaysBeforeInitialize)
            _alwaysBeforeInitializeState.State.UpdateDataRecursively(this);
        _initializeState.State.UpdateDataRecursively(this);
        _beginningState.State.UpdateDataRecursively(this);
        _runningState.State.UpdateDataRecursively(this);
        _stoppingState.State.UpdateDataRecursively(this);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (!_beginAtStart)
            return;
        InitializeIfNot();
        BeginIfNot();
    }

    private void EnterBeginning()
    {
        // A begin may arrive while the last stop is still playing out. Dropping the finish handler
        // along with the state keeps that stop from removing the object later.
        ExitIfRunning(_stoppingState, _onStoppingFinish);
        var beginning = _beginningState.State;
        beginning.CheckoutEnter(this);
        // A state that finishes during CheckoutEnter does so before the handler is attached, so
        // IsFinished is checked and the handler is added only for a longer beginning.
        if (!beginning.IsFinished)
        {
            beginning.onStateFinish += _onBeginningFinish;
            return;
        }
        if (CanDebug)
            Log.Info("Beginning Finish Immediately.", this);
        MoveToRunning();
    }

    private void EnterStopping()
    {
        // Only initialization enters this state, so a second stop finds it not running and skips
        // it.
        ExitIfRunning(_initializeState);
        // A stop during the beginning cuts the sequence here: the state exits, its handler is
        // removed, and the running state is not entered.
        ExitIfRunning(_beginningState, _onBeginningFinish);
        ExitIfRunning(_runningState);
        var stopping = _stoppingState.State;
        stopping.CheckoutEnter(this);
        if (stopping.IsFinished)
            stopping.CheckoutExit();
        else
            stopping.onStateFinish += _onStoppingFinish;
    }

    private void OnBeginningFinish(IActorState state)
    {
        if (!HasFinished(state))
            return;
        if (CanDebug)
            Log.Info("OnBeginningFinish", this);
        MoveToRunning();
    }

    private void OnStoppingFinish(IActorState state)
    {
        if (!HasFinished(state))
            return;
        ExitIfRunning(_stoppingState, _onStoppingFinish);
        // The exit may have begun the actor, and stopped it again.
        if (!IsRunning && !_stoppingState.State.IsRunning)
            LeaveObject(_stopMeansReturnPool, _stopMeansSetActiveFalse);
    }

    /// <summary>
    /// When the beginning finishes on entry, EnterBeginning calls this with IsRunning still false
    /// and _isChanging true. When it finishes later, OnBeginningFinish calls it with IsRunning
    /// true. Accepting either flag lets both paths enter the running state.
    /// </summary>
    private void MoveToRunning()
    {
        ExitIfRunning(_beginningState, _onBeginningFinish);
        // The exit may have stopped the actor, and begun it again.
        if ((IsRunning || _isChanging) && !_beginningState.State.IsRunning && !_runningState.State.IsRunning)
            _runningState.State.CheckoutEnter(this);
    }

    /// <summary>An earlier listener may have exited the state that finished, and entered it again.</summary>
    private static bool HasFinished(IActorState state) => state is { IsRunning: true, IsFinished: true };

    /// <summary>
    /// Exits a state if it is running. Unsubscribes first, so that a late finish cannot advance the actor.
    /// </summary>
    private static void ExitIfRunning(StateField field, Action<IActorState>? onFinish = null)
    {
        var state = field.State;
        if (onFinish is not null)
            state.onStateFinish -= onFinish;
        if (state.IsRunning)
            state.CheckoutExit();
    }

    private void TickIfRunning(CallbackList<Action> handlers)
    {
        if (IsRunning)
            handlers.RaiseTick(this);
    }
}
