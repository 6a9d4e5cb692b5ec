namespace Vantor;

/// <summary>Runs several asset states at once and finishes with all of them, or with the first.</summary>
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

    /// <summary>The copies that run.</summary>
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
