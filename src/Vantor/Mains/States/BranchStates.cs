namespace Vantor;

/// <summary>Runs one state while a boolean variable is true and another while it is false.</summary>
public class BranchStates : MonoStateComponent, IInitializedSubState
{
    /// <summary>The condition variable.</summary>
    [Serialized]
    private boolCVK booleanCVK;

    /// <summary>Reads the flag from the global blackboard under <see cref="_globalKey"/>.</summary>
    [Serialized]
    private bool _isGlobal;

    /// <summary>Reads the flag from the relation's blackboard, unless it is global.</summary>
    [Serialized]
    private bool _fromRelation;

    [Serialized]
    private RelationStackDefinition? _relationStackDefinition;

    [Serialized]
    private BlackboardKey? _globalKey;

    [Serialized]
    private StateField _trueState = new();

    [Serialized]
    private StateField _falseState = new();

    /// <summary>Chooses the branch once per enter and ignores later changes to the variable.</summary>
    [Serialized]
    private bool _commitOnEnter;

    private readonly VariableSubscriptions<bool> _changes;
    private readonly Action<IActorState> _onStateFinish;
    private IVariable<bool>? _boolean;
    private IActorState? _currentState;
    private IScriptableObjectPool? _scriptableObjectPool;
    private bool _isCurrentTrue;
    private bool _isSwitching;

    public BranchStates() => (_changes, _onStateFinish) = (new(_ => Follow()), OnStateFinish);

    public bool IsInitialized { get; private set; }

    public void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        _scriptableObjectPool = scriptableObjectPool;
        _trueState.InitializeIfNeedsInitialize(scriptableObjectPool);
        _falseState.InitializeIfNeedsInitialize(scriptableObjectPool);
        IsInitialized = true;
    }

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _boolean =
            _isGlobal ? booleanCVK.GetGlobal(_globalKey!)
            : _fromRelation ? booleanCVK.Get(_relationStackDefinition?.GetBlackboard())
            : booleanCVK.Get(VariableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (!_commitOnEnter)
            _changes.Subscribe(_boolean);
        _isSwitching = false;
        Follow();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _changes.UnsubscribeAll();
        ExitCurrent();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning)
            _currentState?.UpdateDataRecursively(main);
    }

    /// <summary>Runs the state for the newest value, even if a sub-state changes it while entering or exiting.</summary>
    private void Follow()
    {
        if (_boolean is null || _isSwitching || (_currentState is not null && _isCurrentTrue == _boolean.Value))
            return;
        _isSwitching = true;
        try
        {
            ExitCurrent();
        }
        finally
        {
            _isSwitching = false;
        }
        // The change or the exit may have made the owner exit this state, or enter it again.
        if (!IsRunning || _currentState is not null)
            return;
        _isCurrentTrue = _boolean.Value;
        var state = (_isCurrentTrue ? _trueState : _falseState).State.TakeInstance(_scriptableObjectPool, Main);
        _currentState = state;
        if (!state.IsRunning)
            state.CheckoutEnter(Main);
        if (_currentState != state)
            return;
        if (state.IsFinished)
            FinishIfNot();
        else
            state.onStateFinish += _onStateFinish;
    }

    private void ExitCurrent()
    {
        if (_currentState is not { } state)
            return;
        _currentState = null;
        // Unsubscribe first, because the exit may make the owner enter this state again.
        state.onStateFinish -= _onStateFinish;
        state.CheckoutExit();
        state.ReturnInstance(_scriptableObjectPool);
    }

    private void OnStateFinish(IActorState state)
    {
        // An earlier listener may have exited the state, or entered it again.
        if (_currentState != state || !state.IsFinished)
            return;
        state.onStateFinish -= _onStateFinish;
        FinishIfNot();
    }
}
