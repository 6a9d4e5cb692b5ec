namespace Vantor;

/// <summary>
/// A component that is notified of the level's phases, including those that passed before it started.
/// </summary>
public abstract class DirezizGameModeBehaviour : Component, IDirezizGameModeBehaviour
{
    /// <summary>Subscribes to the retrieve and return events of <see cref="_poolMember"/>.</summary>
    [Serialized]
    private bool _pooled;

    [Serialized]
    private GOPoolMember? _poolMember;

    [Serialized]
    private bool _canDebug;

    private bool _isRegisteredToController;

    public ISceneObjectPoolKeeper? GOPool { get; private set; }

    public IScriptableObjectPool? SOPool { get; private set; }

    public GOPoolMember? PoolMember => _poolMember;

    public bool CanDebug => _canDebug;

    public bool IsGameModeRunning { get; private set; }

    public bool IsGameModeWin { get; set; }

    /// <summary>Whether the object is currently inactive in its pool.</summary>
    public bool IsInPool => _poolMember is { PoolMembership: { IsRegistered: true, IsActive: false } };

    public virtual void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool) =>
        (SOPool, GOPool) = (soPool, goPool);

    public virtual void OnGameModeInjected(bool wasInjected) { }

    public virtual void OnGameModeInitialize(bool wasInitialized) { }

    public virtual void OnGameModeGreet(bool wasGreet) { }

    public virtual void OnGameModeStart(bool wasRunning) => IsGameModeRunning = true;

    public virtual void OnGameModeStopped(bool wasStopped) { }

    public virtual void OnGameModeContinue() { }

    public virtual void OnGameModeEnding(bool wasEnding) { }

    public virtual void OnGameModeEnd(bool wasEnded) => IsGameModeRunning = false;

    public virtual void OnGameModeFinalize(bool wasFinalized) { }

    /// <summary>Called after registration, once the past phases have been replayed.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnEnabled() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnValidDestroy() { }

    protected virtual void OnRetrievedFromPool() { }

    protected virtual void OnReturnPool() { }

    protected virtual void OnBeforeLoad(bool wasFinalized) { }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        OnEnabled();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_pooled && _poolMember is not null)
        {
            _poolMember.onReturnPool += OnReturnPool;
            _poolMember.onRetrieved += OnRetrievedFromPool;
        }
        // Set first, because a replayed phase may throw.
        _isRegisteredToController = true;
        DirezizGameModeBehaviourController.Register(this);
        OnStart();
    }

    protected override void WhenDisabled()
    {
        OnDisabled();
        base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (!_isRegisteredToController)
            return;
        if (_pooled && _poolMember is not null)
        {
            _poolMember.onReturnPool -= OnReturnPool;
            _poolMember.onRetrieved -= OnRetrievedFromPool;
        }
        DirezizGameModeBehaviourController.Unregister(this);
        OnValidDestroy();
    }
}
