/*
 * Holds the transition graph of a level, from waiting for injection through preparing, greeting,
 * running and ending to finalized. Initialize builds the graph once; entering the main then
 * registers the request triggers and hooks the finish events of the watched phases. Each request
 * or watched finish calls Evaluate, which tests the conditions. Most request conditions consume
 * their trigger when tested, so a request made too early waits for the phase that accepts it.
 */
namespace Vantor;

/// <summary>
/// Drives a level through its phases. It defines only the transitions; the game supplies the phase states. Requests
/// arrive on channels and stay latched until a phase consumes them.
/// </summary>
public sealed class GameMode_StandardRunningFSM : StateMachineComponent
{
    [Serialized]
    private StateField _waitForInjection = new();

    [Serialized]
    private StateField _clear = new();

    [Serialized]
    private StateField _prepare = new();

    [Serialized]
    private StateField _greet = new();

    [Serialized]
    private StateField _start = new();

    [Serialized]
    private StateField _running = new();

    /// <summary>
    /// Left through an unpause or finalize request. A stop request made here stays latched until
    /// the level is running again.
    /// </summary>
    [Serialized]
    private StateField _paused = new();

    /// <summary>
    /// The one phase that accepts an end request, so a running level has to be stopped before it
    /// can end. A continue request leads back to running instead.
    /// </summary>
    [Serialized]
    private StateField _stopped = new();

    [Serialized]
    private StateField _continue = new();

    [Serialized]
    private StateField _ending = new();

    /// <summary>
    /// Has no transition of its own; only the finalize request, which applies to any state, leads
    /// on from here.
    /// </summary>
    [Serialized]
    private StateField _ended = new();

    [Serialized]
    private StateField _finalizing = new();

    [Serialized]
    private StateField _finalized = new();

    /// <summary>
    /// This flag and the finalizing flag are only read here, to guard the transition into
    /// finalizing.
    /// </summary>
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeFinalized = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeFinalizing = new();

    [Serialized]
    private EventSignalTrigger _prepareGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _startGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _stopGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _continueGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _pauseGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _unpauseGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _endGameModeRequest = new();

    [Serialized]
    private EventSignalTrigger _finalizeGameModeRequest = new();

    /// <summary>
    /// Created once in the constructor, so that entering and exiting the main add and remove the
    /// same delegate.
    /// </summary>
    private readonly Action<IActorState> _onStateFinish;
    private readonly Action _evaluate;

    public GameMode_StandardRunningFSM() => (_onStateFinish, _evaluate) = (OnStateFinish, Evaluate);

    /// <summary>The machine is evaluated on requests and when a phase finishes, not every frame.</summary>
    protected override bool ForceManualUpdate => true;

    /// <summary>In subscription order.</summary>
    private EventSignalTrigger[] Requests =>
        [
            _prepareGameModeRequest,
            _startGameModeRequest,
            _stopGameModeRequest,
            _continueGameModeRequest,
            _pauseGameModeRequest,
            _unpauseGameModeRequest,
            _endGameModeRequest,
            _finalizeGameModeRequest,
        ];

    /// <summary>Phases that can finish asynchronously, after their enter has returned.</summary>
    private StateField[] WatchedPhases => [_finalizing, _prepare, _ending, _waitForInjection, _continue];

    public override void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        // Transitions are added only before the first initialization; a repeated call would
        // otherwise add each of them a second time.
        if (!IsInitialized)
            AddTransitions(scriptableObjectPool);
        base.Initialize(scriptableObjectPool);
    }

    protected override void OnInitializeWithData(ActorStateMachineData data)
    {
        base.OnInitializeWithData(data);
        data.Bindings = [];
        // Waiting for injection is the entry point of the graph, and the level moves on to clear
        // when that state finishes.
        data.InitialState = _waitForInjection.State;
    }

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _isGameModeFinalized.Get(VariableBlackboard);
        _isGameModeFinalizing.Get(VariableBlackboard);
    }

    protected override void OnBBMainEnter()
    {
        // Triggers and finish hooks are set up before the base enter, so a request or finish that
        // occurs during it already causes an evaluation.
        foreach (var request in Requests)
        {
            request.Register();
            // Assigned rather than added, so entering the main again does not stack handlers.
            request.onInvoked = _evaluate;
        }
        // With no evaluation per frame, a phase that finishes after its enter has returned would
        // go unnoticed until the next request without this hook.
        foreach (var phase in WatchedPhases)
            phase.State.onStateFinish += _onStateFinish;
        base.OnBBMainEnter();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        foreach (var request in Requests)
            request.Unregister();
        foreach (var phase in WatchedPhases)
            phase.State.onStateFinish -= _onStateFinish;
    }

    private void AddTransitions(IScriptableObjectPool? pool)
    {
        // Every phase field is initialized before the transitions below read its State. A new
        // phase must be added to this list as well as to the graph.
        foreach (
            var phase in (StateField[])
                [
                    _clear,
                    _prepare,
                    _greet,
                    _start,
                    _running,
                    _paused,
                    _stopped,
                    _ending,
                    _ended,
                    _finalizing,
                    _finalized,
                    _waitForInjection,
                    _continue,
                ]
        )
            phase.InitializeIfNeedsInitialize(pool);
        WhenFinished(_waitForInjection, _clear);
        // Having no source state, this applies from any phase. Its condition checks the two flags
        // before it consumes the trigger, so a blocked request is not lost.
        When(null, _finalizing, DecideAnyToFinalizing);
        WhenFinished(_finalizing, _finalized);
        When(_clear, _prepare, _prepareGameModeRequest.GetAndUseTrigger);
        WhenFinished(_prepare, _greet);
        // A start request raised during prepare is not tested there; it stays latched until greet
        // is active and is consumed by the evaluation that moves on to start.
        When(_greet, _start, _startGameModeRequest.GetAndUseTrigger);
        WhenFinished(_start, _running);
        When(_running, _stopped, _stopGameModeRequest.GetAndUseTrigger);
        When(_stopped, _continue, _continueGameModeRequest.GetAndUseTrigger);
        WhenFinished(_continue, _running);
        When(_running, _paused, _pauseGameModeRequest.GetAndUseTrigger);
        When(_paused, _running, _unpauseGameModeRequest.GetAndUseTrigger);
        When(_stopped, _ending, _endGameModeRequest.GetAndUseTrigger);
        WhenFinished(_ending, _ended);
    }

    private void WhenFinished(StateField from, StateField to) => StateMachine.AddFinishTransition(from.State, to.State);

    /// <summary>
    /// A null source makes the transition apply from any state. The condition may have side
    /// effects, as GetAndUseTrigger does, so it should be tied to the one phase meant to consume
    /// the request.
    /// </summary>
    private void When(StateField? from, StateField to, Func<bool> condition) =>
        AddCallbackTransition(from?.State, to.State, condition);

    /// <summary>The request stays pending while the level is finalizing or finalized.</summary>
    private bool DecideAnyToFinalizing() =>
        _finalizeGameModeRequest.Triggered
        && !_isGameModeFinalizing.Value
        && !_isGameModeFinalized.Value
        && _finalizeGameModeRequest.GetAndUseTrigger();

    /// <summary>
    /// Adapts Evaluate to the signature of the finish event. Which state finished does not matter,
    /// because the transitions work that out.
    /// </summary>
    private void OnStateFinish(IActorState state) => Evaluate();
}
