namespace Vantor;

/// <summary>Names the update group that its owner's callback joins, and remembers whether it did.</summary>
public sealed class ConfiguredUpdateField
{
    [Serialized]
    private GenericKey? _updateKey;

    [Serialized]
    private string _updateName = "";

    [Serialized]
    private bool _useParent;

    [Serialized]
    private EngineObject? _parentObject;

    [Serialized]
    private string _name = "";

    private bool _isRegistered;

    public EngineObject? parentObject
    {
        get => _parentObject;
        set => _parentObject = value;
    }

    public string name
    {
        get => _name;
        set => _name = value;
    }

    /// <summary>Who subscribes, for people to read.</summary>
    public string UpdateName => _useParent ? _parentObject?.GetType().Name + _name : _updateName;

    public void RegisterUpdate(IMainBehaviour main, Action action) =>
        RegisterUpdate(main.ConfiguredUpdateHandler, action);

    public void UnregisterUpdate(IMainBehaviour main, Action action) =>
        UnregisterUpdate(main.ConfiguredUpdateHandler, action);

    public void RegisterUpdate(IConfiguredUpdateObject? stateComponent, Action action)
    {
        if (_isRegistered || stateComponent is null || !Alive(_updateKey))
            return;
        stateComponent.RegisterConfiguredUpdate(_updateKey.ID, new UpdateArgs(UpdateName), action);
        _isRegistered = true;
    }

    public void UnregisterUpdate(IConfiguredUpdateObject? stateComponent, Action action)
    {
        if (!_isRegistered)
            return;
        stateComponent?.UnregisterConfiguredUpdate(_updateKey!.ID, action);
        _isRegistered = false;
    }

    /// <summary>The same settings for another owner, not registered.</summary>
    public ConfiguredUpdateField Copy() =>
        new()
        {
            _updateKey = _updateKey,
            _updateName = _updateName,
            _useParent = _useParent,
            _parentObject = _parentObject,
            _name = _name,
        };
}
