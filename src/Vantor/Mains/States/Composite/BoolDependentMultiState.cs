/*
 * Picks a subset of its configured states on each enter and runs it in parallel through
 * ChildStates, which reports back through FinishIfNot.
 */
namespace Vantor;

/// <summary>Runs the states whose variable is true on enter.</summary>
public class BoolDependentMultiState : InitializedMonoStateComponent
{
    [Serialized]
    private bool _finishIfAnyFinish;

    [Serialized]
    private BooleanStateField[] _boolStateFields = [];

    private readonly ChildStates _children;
    private IScriptableObjectPool? _scriptableObjectPool;

    public BoolDependentMultiState() => _children = new(FinishIfNot);

    public List<IActorState> States { get; } = [];

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _scriptableObjectPool = pool;
        // Initializes the fields whose variable is false too, since a later enter may select them.
        foreach (var field in _boolStateFields)
            field.StateField.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        foreach (var field in _boolStateFields)
            field.BoolVariable.Get(_variableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // Rebuilt on each enter, so a variable that changes while this state runs has no effect
        // until the next enter. With three fields of which two are true, two states must finish;
        // with none true, 0 of 0 have finished and this state finishes at once.
        States.Clear();
        foreach (var field in _boolStateFields)
            if (field.ShouldBeInState)
                States.Add(field.StateField.State);
        _children.Enter(States, Main, _scriptableObjectPool, _finishIfAnyFinish);
        _children.FinishIfDone();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _children.Exit();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning)
            _children.UpdateData(main);
    }
}
