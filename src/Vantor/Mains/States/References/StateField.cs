namespace Vantor;

/// <summary>Names a state; with nothing named it is an empty state. Owned by one object: to hand it on, <see cref="Copy"/> it.</summary>
public class StateField
{
    [Serialized]
    public MonoStateComponent? MonoState;

    [Serialized]
    private StateType _stateType;

    [Serialized]
    private bool _isEmptyState;

    /// <summary>The empty state finishes as soon as it is entered.</summary>
    [Serialized]
    private bool _isImmediate;

    [Serialized]
    private string _emptyName = "";

    /// <summary>Take the first state on <see cref="_stateTransform"/>.</summary>
    [Serialized]
    private bool _useTransform;

    [Serialized]
    private Transform? _stateTransform;

    [Serialized]
    private bool _retrieveByStateKey;

    /// <summary>Search by key at every use.</summary>
    [Serialized]
    private bool _getAtRuntime;

    [Serialized]
    private string _retrievalKey = "";

    [Serialized]
    private Transform? _retrieveTransform;

    [Serialized]
    private bool _useInterfaceSerialized;

    [Serialized]
    public ActorState? SOState;

    [Serialized]
    public IActorState? InterfaceState;

    private bool _foundEmpty;
    private DirezizEmptyState? _emptyState;

    /// <summary>Never missing: what can't be found is an empty state.</summary>
    public IActorState State
    {
        get
        {
            if (_stateType == StateType.MonoState && !Alive(MonoState))
                _foundEmpty = true;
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

    /// <summary>Content names neither a state nor an empty one.</summary>
    public bool IsMissing => !_isEmptyState && State == _emptyState;

    public IActorState EmptyState => _emptyState ??= new DirezizEmptyState(_isImmediate, _emptyName);

    /// <summary>Initializes the state when it wants that and hasn't been.</summary>
    public void InitializeIfNeedsInitialize(IScriptableObjectPool? soPool) =>
        State.TryInitializeIfInitializedSubState(soPool);

    /// <summary>Searches the state by its key; without a match the last one stays.</summary>
    public void Retrieve()
    {
        if (Alive(_retrieveTransform))
            MonoState = FindByKey(_retrieveTransform, _retrievalKey) ?? MonoState;
    }

    /// <summary>The authored values, with nothing found yet.</summary>
    public StateField Copy()
    {
        var copy = (StateField)MemberwiseClone();
        copy._foundEmpty = false;
        copy._emptyState = null;
        return copy;
    }

    /// <summary>The last of the object's states that has the key.</summary>
    internal static MonoStateComponent? FindByKey(Transform place, string key)
    {
        MonoStateComponent? found = null;
        foreach (var component in place.SceneObject.Components)
            if (component is MonoStateComponent state && state.StateKey == key)
                found = state;
        return found;
    }
}
