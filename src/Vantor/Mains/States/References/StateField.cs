namespace Vantor;

/// <summary>
/// References a state, or an empty state if none is set. It has one owner; use <see cref="Copy"/> to pass it on.
/// </summary>
public class StateField
{
    [Serialized]
    public MonoStateComponent? MonoState;

    [Serialized]
    private StateType _stateType;

    [Serialized]
    private bool _isEmptyState;

    /// <summary>Makes the empty state finish immediately.</summary>
    [Serialized]
    private bool _isImmediate;

    [Serialized]
    private string _emptyName = "";

    /// <summary>Uses the first state on <see cref="_stateTransform"/>.</summary>
    [Serialized]
    private bool _useTransform;

    [Serialized]
    private Transform? _stateTransform;

    /// <summary>
    /// Finds the state on <see cref="_retrieveTransform"/> whose key is <see cref="_retrievalKey"/>, once unless
    /// <see cref="_getAtRuntime"/> is set.
    /// </summary>
    [Serialized]
    private bool _retrieveByStateKey;

    /// <summary>Repeats the search by key on every access, to replace a state that is already set.</summary>
    [Serialized]
    private bool _getAtRuntime;

    [Serialized]
    private string _retrievalKey = "";

    [Serialized]
    private Transform? _retrieveTransform;

    /// <summary>Uses <see cref="InterfaceState"/> instead of <see cref="SOState"/> as the asset state.</summary>
    [Serialized]
    private bool _useInterfaceSerialized;

    [Serialized]
    public ActorState? SOState;

    [Serialized]
    public IActorState? InterfaceState;

    private bool _foundEmpty;
    private DirezizEmptyState? _emptyState;

    /// <summary>Never null: falls back to an empty state.</summary>
    public IActorState State
    {
        get
        {
            if (_stateType == StateType.MonoState && !Alive(MonoState) && !_foundEmpty)
            {
                if (_retrieveByStateKey && !_getAtRuntime)
                    Retrieve();
                _foundEmpty = !Alive(MonoState);
            }
            if (_useTransform)
                return _stateTransform?.GetComponent<IActorState>() ?? EmptyState;
            if (_isEmptyState || _foundEmpty)
                return EmptyState;
            if (_stateType == StateType.AssetState)
                return (_useInterfaceSerialized ? InterfaceState : SOState) ?? EmptyState;
            if (_retrieveByStateKey && _getAtRuntime)
                Retrieve();
            return MonoState!;
        }
    }

    /// <summary>True if there is no state and the field is not explicitly marked as empty.</summary>
    public bool IsMissing => !_isEmptyState && State == _emptyState;

    public IActorState EmptyState => _emptyState ??= new DirezizEmptyState(_isImmediate, _emptyName);

    /// <summary>Initializes the state if it requires initialization and has not been initialized yet.</summary>
    public void InitializeIfNeedsInitialize(IScriptableObjectPool? soPool) =>
        State.TryInitializeIfInitializedSubState(soPool);

    /// <summary>Finds the state by its key. Keeps the previous state if there is no match.</summary>
    public void Retrieve()
    {
        if (Alive(_retrieveTransform))
            MonoState = FindByKey(_retrieveTransform, _retrievalKey) ?? MonoState;
    }

    /// <summary>Returns an unresolved copy.</summary>
    public StateField Copy()
    {
        var copy = (StateField)MemberwiseClone();
        copy._foundEmpty = false;
        copy._emptyState = null;
        return copy;
    }

    /// <summary>Returns the last state on the object that has the key.</summary>
    internal static MonoStateComponent? FindByKey(Transform source, string key)
    {
        MonoStateComponent? found = null;
        foreach (var component in source.SceneObject.Components)
            if (component is MonoStateComponent state && state.StateKey == key)
                found = state;
        return found;
    }
}
