namespace Vantor;

/// <summary>
/// Runs several asset states in parallel and finishes when all of them, or optionally any, have finished.
/// </summary>
public class MultiActorState : ActorState
{
    [Serialized]
    private IScriptableObjectPoolCVK _soPoolCVK;

    [Serialized]
    private List<ActorState> _actorStates = [];

    [Serialized]
    private bool _finishIfAnyFinish;

    private readonly ChildStates _children;

    public MultiActorState() => _children = new(Finish);

    public List<ActorState> ActorStates => _actorStates;

    /// <summary>The running clones.</summary>
    public List<IActorState> InstanceStates => _children.Entered;

    protected override void OnMainEnter()
    {
        base.OnMainEnter();
        _children.Enter(_actorStates, Main, _soPoolCVK.Get(VariableBlackboard)?.Value, _finishIfAnyFinish);
        _children.FinishIfDone();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _children.Exit();
    }
}
