/*
 * Pairs serialized state machine data with the ActorStateMachine that executes it, and forwards
 * most calls straight to that machine. Initialize comes first: it lets subscribers edit the data,
 * then passes the bindings on. Begin starts from the initial state that was authored or set by a
 * subscriber. During a run the owner asks IsEvaluationDue each frame and calls EvaluateTransitions
 * when it returns true, until Finish.
 */
namespace Vantor;

/// <summary>A state machine with its authored bindings and initial state.</summary>
public class RunnableASM
{
    [Serialized]
    private ActorStateMachineData _stateMachineData = new();

    private readonly CallbackList<Action<ActorStateMachineData>> _initializeWithData = new();
    /// <summary>
    /// Seconds left until the next evaluation. It starts at 0, so the first running frame with a
    /// positive delta is due.
    /// </summary>
    private float _untilEvaluation;

    /// <summary>Raised during initialization so that subscribers can add bindings or set the initial state.</summary>
    public event Action<ActorStateMachineData> onInitializeWithData
    {
        add => _initializeWithData.Add(value);
        remove => _initializeWithData.Remove(value);
    }

    public ActorStateMachine StateMachine { get; } = new();

    public bool IsRunning => StateMachine.IsRunning;

    public bool IsInitialized => StateMachine.IsInitialized;

    public void Initialize(IScriptableObjectPool? pool)
    {
        // Subscribers must run before the next line reads Bindings, or the bindings they add or
        // replace would not reach the machine.
        _initializeWithData.Raise(_stateMachineData);
        StateMachine.Initialize(_stateMachineData.Bindings, pool);
    }

    public void Begin(IMainBehaviour main)
    {
        // Without an initial state the machine is not started; the error names the main, and
        // IsRunning tells the caller the outcome.
        if (Alive(_stateMachineData.InitialState))
            StateMachine.Start(main, _stateMachineData.InitialState);
        else
            Log.Error($"{main.Name} has a state machine without initial state.", main);
    }

    public void Finish() => StateMachine.Finish();

    public void EvaluateTransitions() => StateMachine.EvaluateTransitions();

    /// <summary>
    /// Returns true every <paramref name="interval"/> seconds while the machine runs. Call it once per frame.
    /// </summary>
    public bool IsEvaluationDue(float interval)
    {
        // The countdown moves only while the machine runs, since the first test short-circuits.
        // With an interval of 0.5 and frames of 0.2, a due frame resets it to 0.5, then it falls
        // to 0.3, 0.1 and -0.1, so the third frame is due. The overshoot of 0.1 is dropped, not
        // carried over. With an interval of 0, every frame with a positive delta is due.
        if (!IsRunning || (_untilEvaluation -= Time.Delta) >= 0)
            return false;
        _untilEvaluation = interval;
        return true;
    }

    public bool ContainsTrigger(TriggerActorStateTransition asset) => StateMachine.ContainsTrigger(asset);

    public void PrimeTrigger(TriggerActorStateTransition asset) => StateMachine.PrimeTrigger(asset);

    public void CancelTrigger(TriggerActorStateTransition asset) => StateMachine.CancelTrigger(asset);

    public void SetImmediateTransition(TriggerActorStateTransition asset) => StateMachine.SetImmediateTransition(asset);

    public void SetState(IActorState state) => StateMachine.SetState(state);

    public void AddFinishTransition(IActorState from, IActorState to) => StateMachine.AddFinishTransition(from, to);

    public void AddCallbackTransition(CallbackTransitionInfo info) => StateMachine.AddCallbackTransition(info);

    public void RemoveCallbackTransition(CallbackTransitionInfo info) => StateMachine.RemoveCallbackTransition(info);

    /// <summary>
    /// Packs the arguments into a CallbackTransitionInfo that the caller never sees. To remove a
    /// transition later, build the info yourself and use the other overload.
    /// </summary>
    public void AddCallbackTransition(
        IActorState? from,
        IActorState to,
        Func<bool> decisionPredicate,
        Action<IMainBehaviour, IActorState?, IActorState>? transitionAction,
        bool disallowReenter
    ) =>
        AddCallbackTransition(
            new CallbackTransitionInfo
            {
                Callback = decisionPredicate,
                TransitionCallback = transitionAction,
                FromState = from,
                ToState = to,
                DisallowReenter = disallowReenter,
            }
        );
}
