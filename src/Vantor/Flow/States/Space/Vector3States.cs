namespace Vantor;

/// <summary>Copies one vector variable to another on enter, and optionally on every change.</summary>
public sealed class SetVector3ToVector3State : MonoStateComponent
{
    [Serialized]
    private VarField<Vector3CVK, Vector3> _from = new();

    [Serialized]
    private VarField<Vector3CVK, Vector3> _to = new();

    /// <summary>Copies again whenever the source changes.</summary>
    [Serialized]
    private bool _update;

    private readonly VariableSubscriptions<Vector3> _changes;

    public SetVector3ToVector3State() => _changes = new(_ => Copy());

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _from.Get(VariableBlackboard);
        _to.Get(VariableBlackboard);
        if (_update)
            _changes.Subscribe(_from.Variable);
        // Last, because the written value may make the owner exit this state.
        Copy();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    private void Copy() => _to.Value = _from.Value;
}

/// <summary>Stores the difference of two vectors.</summary>
public sealed class SubtractVector3FromVector3State : StoringState
{
    [Serialized]
    private VarField<Vector3CVK, Vector3> _subtractedValue = new();

    [Serialized]
    private VarField<Vector3CVK, Vector3> _subtractFrom = new();

    [Serialized]
    private VarField<Vector3CVK, Vector3> _storedValue = new();

    protected override UpdateMode Moment => UpdateMode.Update;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _subtractedValue.Get(VariableBlackboard);
        _subtractFrom.Get(VariableBlackboard);
        _storedValue.Get(VariableBlackboard);
    }

    protected override void Step() => _storedValue.Value = _subtractFrom.Value - _subtractedValue.Value;
}

/// <summary>
/// Binds vector variables to contribution handlers. Each value on the first enter becomes the "Default" contribution.
/// </summary>
public sealed class Vector3ContributionHandlerInitializer : MonoStateComponent
{
    [Serialized]
    private List<Setup> _setups = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        foreach (var setup in _setups)
        {
            setup.ContributionHandler.Get(VariableBlackboard);
            if (setup.Variable.Get(VariableBlackboard) is { } variable)
                setup.ContributionHandler.Value.For(variable);
        }
        _setups.Clear();
    }

    public sealed class Setup
    {
        [Serialized]
        public VarField<Vector3CVK, Vector3> Variable = new();

        [Serialized]
        public VarField<Vector3ContributionHandlerCVK, Vector3ContributionHandler> ContributionHandler = new();
    }
}
