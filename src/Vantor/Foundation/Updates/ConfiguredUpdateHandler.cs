namespace Vantor;

/// <summary>
/// Runs callbacks in named groups, in the configured group order, for update, fixed update and late update.
/// </summary>
public class ConfiguredUpdateHandler : Component, IConfiguredUpdateBehaviour, IFrameTick, IStepTick, IAfterFrameTick
{
    /// <summary>Group keys in execution order, as in the two lists below.</summary>
    [Serialized]
    private List<GenericKey> _updateConfiguration = [];

    [Serialized]
    private List<GenericKey> _fixedUpdateConfiguration = [];

    [Serialized]
    private List<GenericKey> _lateUpdateConfiguration = [];

    [Serialized]
    private bool _initializeAtAwake;

    private readonly UpdateGroups _update = new();
    private readonly UpdateGroups _fixedUpdate = new();
    private readonly UpdateGroups _lateUpdate = new();
    private readonly Queue<(string Tag, Action Action)> _removals = new();
    private bool _isInitialized;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_initializeAtAwake)
            InitializeIfNot();
    }

    /// <summary>Creates the groups. Callbacks registered before this are ignored.</summary>
    public virtual void InitializeIfNot()
    {
        if (_isInitialized)
            return;
        _update.Configure(_updateConfiguration);
        _fixedUpdate.Configure(_fixedUpdateConfiguration);
        _lateUpdate.Configure(_lateUpdateConfiguration);
        _isInitialized = true;
    }

    /// <summary>Adds the callback to the group with this ID in every tick that has such a group.</summary>
    public virtual void RegisterConfiguredUpdate(string tag, UpdateArgs args, Action action)
    {
        _update.Add(tag, action);
        _fixedUpdate.Add(tag, action);
        _lateUpdate.Add(tag, action);
    }

    /// <summary>Deferred until just before the next tick of any kind; the current tick completes first.</summary>
    public virtual void UnregisterConfiguredUpdate(string tag, Action action) => _removals.Enqueue((tag, action));

    public void ApplyFromConfig(UpdateHandlerConfig config)
    {
        _updateConfiguration = [.. config.UpdateConfiguration];
        _fixedUpdateConfiguration = [.. config.FixedUpdateConfiguration];
        _lateUpdateConfiguration = [.. config.LateUpdateConfiguration];
    }

    public void SaveToConfig(UpdateHandlerConfig config) =>
        config.Set([.. _updateConfiguration], [.. _fixedUpdateConfiguration], [.. _lateUpdateConfiguration]);

    void IFrameTick.FrameTick() => Run(_update);

    void IStepTick.StepTick() => Run(_fixedUpdate);

    void IAfterFrameTick.AfterFrameTick() => Run(_lateUpdate);

    private void Run(UpdateGroups groups)
    {
        while (_removals.TryDequeue(out var removal))
        {
            _update.Remove(removal.Tag, removal.Action);
            _fixedUpdate.Remove(removal.Tag, removal.Action);
            _lateUpdate.Remove(removal.Tag, removal.Action);
        }
        groups.Run(this);
    }
}
