namespace Vantor;

/// <summary>Runs several states in parallel and finishes when all of them, or optionally any, have finished.</summary>
public class MultiStateComponent : InitializedMonoStateComponent
{
    [Serialized]
    private bool _finishIfAnyFinish;

    /// <summary>The states on this object are added to the configured states.</summary>
    [Serialized]
    private Transform? _getExtraStatesTransform;

    [Serialized]
    private List<StateField> _configuredStates = [];

    /// <summary>The states on this object are added to the parallel states.</summary>
    [Serialized]
    private Transform? _getExtraParallelStatesTransform;

    /// <summary>
    /// Entered first and never waited for. They are not initialized, so composites are not supported.
    /// </summary>
    [Serialized]
    private List<MonoStateComponent> _parallelStates = [];

    /// <summary>The states on this object are added to the after-parallel states.</summary>
    [Serialized]
    private Transform? _getExtraAfterParallelStatesTransform;

    /// <summary>Like the parallel states, but entered last.</summary>
    [Serialized]
    private List<MonoStateComponent> _afterParallelStates = [];

    private readonly ChildStates _parallelChildren = new(static () => { });
    private readonly ChildStates _children;
    private readonly ChildStates _afterParallelChildren = new(static () => { });
    private IScriptableObjectPool? _scriptableObjectPool;

    public MultiStateComponent() => _children = new(FinishIfNot);

    public List<IActorState> States { get; } = [];

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _scriptableObjectPool = pool;
        foreach (var field in _configuredStates)
            States.Add(field.State);
        AddStatesOn(_getExtraStatesTransform, States);
        AddStatesOn(_getExtraParallelStatesTransform, _parallelStates);
        AddStatesOn(_getExtraAfterParallelStatesTransform, _afterParallelStates);
        foreach (var state in States)
            state.TryInitializeIfInitializedSubState(pool);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var enter = EnterCount;
        // A child that exits may have made the owner enter this state again, before the others have exited.
        ExitAll();
        if (IsStillIn(enter))
            _parallelChildren.Enter(_parallelStates, Main, null);
        if (IsStillIn(enter))
            _children.Enter(States, Main, _scriptableObjectPool, _finishIfAnyFinish);
        if (IsStillIn(enter))
            _afterParallelChildren.Enter(_afterParallelStates, Main, null);
        if (IsStillIn(enter))
            _children.FinishIfDone();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        ExitAll();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning)
            _children.UpdateData(main);
    }

    private void AddStatesOn<TState>(Transform? source, List<TState> states)
        where TState : class, IActorState
    {
        if (Alive(source))
            states.AddRange(source.SceneObject.StatesFor<TState>(this));
    }

    private void ExitAll()
    {
        var enter = EnterCount;
        _children.Exit();
        if (EnterCount == enter)
            _parallelChildren.Exit();
        if (EnterCount == enter)
            _afterParallelChildren.Exit();
    }
}
