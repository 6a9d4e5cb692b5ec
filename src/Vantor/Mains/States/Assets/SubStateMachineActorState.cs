/*
 * Couples a nested state machine and a set of parallel states to the lifetime of one state.
 * Entering initializes the machine if needed, enters clones of the parallel states, and only then
 * registers the frame listener and begins the machine. While registered, OnUpdate evaluates
 * transitions whenever the wait time says they are due. Exiting ends the children first, then the
 * listener, then the machine.
 */
namespace Vantor;

/// <summary>Runs a nested state machine, with other asset states in parallel.</summary>
public class SubStateMachineActorState : ActorState
{
    [Serialized]
    private IScriptableObjectPoolCVK _soPoolCVK;

    [Serialized]
    private RunnableASM _actorStateMachine = new();

    /// <summary>Seconds between evaluations; 0 evaluates every frame.</summary>
    [Serialized]
    private float _evaluateWaitTime;

    [Serialized]
    private List<ActorState> _parallelStates = [];

    /// <summary>
    /// The empty callback means that parallel states which finish do not finish this state.
    /// </summary>
    private readonly ChildStates _children = new(static () => { });
    private readonly UpdateListener _frames = new();

    public SubStateMachineActorState() => _frames.onInvoked = OnUpdate;

    public List<ActorState> ParallelStates => _parallelStates;

    /// <summary>The running clones of the parallel states.</summary>
    public List<IActorState> InstanceStates => _children.Entered;

    public void AddCallbackTransition(CallbackTransitionInfo info) => _actorStateMachine.AddCallbackTransition(info);

    public void RemoveCallbackTransition(CallbackTransitionInfo info) =>
        _actorStateMachine.RemoveCallbackTransition(info);

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        var pool = _soPoolCVK.Get(VariableBlackboard)?.Value;
        if (!_actorStateMachine.IsInitialized)
            _actorStateMachine.Initialize(pool);
        _children.Enter(_parallelStates, Main, pool);
        // A state that is entered may make the owner exit this one.
        if (!IsRunning)
            return;
        _frames.RegisterTry(UpdateBehaviour);
        _actorStateMachine.Begin(Main);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _children.Exit();
        // A parallel state that causes the exit during its own enter does so before the listener
        // is registered, so the machine has not begun and is not finished here.
        if (!_frames.IsRegistered)
            return;
        _frames.UnregisterTry();
        _actorStateMachine.Finish();
    }

    private void OnUpdate()
    {
        if (_actorStateMachine.IsEvaluationDue(_evaluateWaitTime))
            _actorStateMachine.EvaluateTransitions();
    }
}
