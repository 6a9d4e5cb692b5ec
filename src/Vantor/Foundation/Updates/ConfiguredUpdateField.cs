namespace Vantor;

/// <summary>Selects the update group for its owner's callback and tracks whether the callback is registered.</summary>
public sealed class ConfiguredUpdateField
{
    /// <summary>The update group to join.</summary>
    [Serialized]
    private GenericKey? _updateKey;

    [Serialized]
    private string _updateName = "";

    /// <summary>
    /// Builds the subscriber name from the type of <see cref="_parentObject"/> and <see cref="_name"/>.
    /// </summary>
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

    /// <summary>Display name of the subscriber.</summary>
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

    /// <summary>Returns an unregistered copy with the same settings.</summary>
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
