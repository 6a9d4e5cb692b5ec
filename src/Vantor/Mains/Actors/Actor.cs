namespace Vantor;

/// <summary>
/// A main with its own blackboard, relations and running states. Subclasses decide when a begin or a stop completes, and
/// then call <see cref="CheckoutBegin"/> or <see cref="CheckoutStop"/>. What they do on completion belongs in
/// <see cref="OnBegin"/> and <see cref="OnStop"/>.
/// </summary>
public abstract partial class Actor : MainBehaviour, IActor, IDisposeRelay
{
    [Serialized]
    private List<GenericKey> _tagKeys = [];

    /// <summary>
    /// The transform that movement applies to. If unset, it is read from <see cref="_movementTransformCVK"/> or
    /// defaults to the actor's own.
    /// </summary>
    [Serialized]
    private Transform? _movementTransform;

    [Serialized]
    private TransformCVK? _movementTransformCVK;

    /// <summary>Uses the two pools below instead of the application's.</summary>
    [Serialized]
    private bool _overridePools;

    [Serialized]
    private VariableField<IScriptableObjectPoolCVK, IScriptableObjectPool> _soPool = new();

    [Serialized]
    private VariableField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _goPool = new();

    /// <summary>States that are entered on begin and exited on stop.</summary>
    [Serialized]
    private List<StateField> _runningStates = [];

    /// <summary>The variables that the actor's states share.</summary>
    [Serialized]
    private BaseVariableBlackboard _vantorVariableBlackboard;

    [Serialized]
    private GOPoolMember? _poolMember;

    private readonly CallbackList<Action> _beforeInitializeAction = new();
    private readonly CallbackList<Action> _initialized = new();
    private readonly CallbackList<Action> _finished = new();
    private readonly CallbackList<Action<IActor>> _actorDestroyed = new();
    private readonly CallbackList<Action<IActor>> _actorStopped = new();
    private readonly CallbackList<Action<IActor>> _actorBegan = new();
    private readonly DisposeHandlers _disposal = new();
    private bool _isPrefabPrepared;
    private bool _isRegisteredToPoolMember;
    private int _checkoutCount;
    private bool _isStopping;
    private bool _beginsAgain;

    /// <summary>Raised after the blackboard is ready and before the running states are initialized.</summary>
    public event Action onActorInitializedBlackboardBeforeInitializeAction
    {
        add => _beforeInitializeAction.Add(value);
        remove => _beforeInitializeAction.Remove(value);
    }

    public event Action onInitialized
    {
        add => _initialized.Add(value);
        remove => _initialized.Remove(value);
    }

    public event Action onFinished
    {
        add => _finished.Add(value);
        remove => _finished.Remove(value);
    }

    public event Action<IActor> onActorDestroyed
    {
        add => _actorDestroyed.Add(value);
        remove => _actorDestroyed.Remove(value);
    }

    public event Action<IActor> onActorStopped
    {
        add => _actorStopped.Add(value);
        remove => _actorStopped.Remove(value);
    }

    public event Action<IActor> onActorBegin
    {
        add => _actorBegan.Add(value);
        remove => _actorBegan.Remove(value);
    }

    DisposeHandlers IDisposeRelay.Disposal => _disposal;

    public override HashSet<string> Tags { get; } = [];

    public IVariableBlackboard VariableBlackboard => _vantorVariableBlackboard;

    public GOPoolMember? PoolMember => _poolMember;

    public override Transform MovementTransform
    {
        get => _movementTransform!;
        set => _movementTransform = value;
    }

    public bool IsFinishing { get; private set; }

    public override IScriptableObjectPool? SOPool => _overridePools ? _soPool.Value : DefaultPoolProvider.GetSOPool();

    public override ISceneObjectPoolKeeper? GOPool => _overridePools ? _goPool.Value : DefaultPoolProvider.GetGOPool();

    public override void PreparePrefabData()
    {
        if (_isPrefabPrepared)
            return;
        _vantorVariableBlackboard.InitializeStandard();
        _isPrefabPrepared = true;
    }

    public void PrepareDataIfNot()
    {
        if (IsDataPrepared)
            return;
        _vantorVariableBlackboard.InitializeStandard();
        _soPool.Get(VariableBlackboard);
        _goPool.Get(VariableBlackboard);
        if (!Alive(_movementTransform))
            _movementTransform = Alive(_movementTransformCVK)
                ? _movementTransformCVK.Get(VariableBlackboard)?.Value
                : Transform;
        DataReady.Raise(this);
        IsDataPrepared = true;
    }

    public override void InitializeIfNot()
    {
        if (IsInitialized)
            return;
        foreach (var key in _tagKeys)
            Tags.Add(key.ID);
        RelationObject?.InitializeIfNot();
        PrepareDataIfNot();
        _beforeInitializeAction.Raise();
        foreach (var field in _runningStates)
            (field.State as IInitializedSubState)?.Initialize(SOPool);
        InitializeAction();
        IsInitialized = true;
        if (CanDebug)
            Log.Info("Initialize Action Applied -> " + Name, this);
        _initialized.Raise();
    }

    public override void BeginIfNot()
    {
        if (!IsRunning)
            Begin();
    }

    public override void StopIfNot()
    {
        if (IsRunning)
            Stop();
    }

    public virtual void Begin() => IsRunning = true;

    public virtual void Stop() => IsRunning = false;

    public void Finish()
    {
        if (!IsInitialized || IsFinishing)
        {
            if (CanDebug)
                Log.Info(
                    (
                        IsInitialized
                            ? "Object is already finalizing! Ignoring command"
                            : "Object not initialized! Ignoring command"
                    ) + Name,
                    this
                );
            return;
        }
        Stop();
        IsFinishing = true;
        FinishAction();
        IsFinishing = false;
        IsInitialized = false;
        if (CanDebug)
            Log.Info("Finish Action Applied -> " + Name, this);
        _finished.Raise();
    }

    protected virtual void InitializeAction() { }

    protected virtual void FinishAction() { }

    /// <summary>
    /// Called by <see cref="CheckoutBegin"/> before it enters the running states. Enter further states and subscribe here,
    /// not in <see cref="Begin"/>: if the actor is begun while it stops, this is called only after it has stopped.
    /// </summary>
    protected virtual void OnBegin() { }

    /// <summary>
    /// Called by <see cref="CheckoutStop"/> before it exits the running states. Undo here what <see cref="OnBegin"/> did,
    /// if it is not undone yet: an actor can be stopped again while it stops, or without having begun.
    /// </summary>
    protected virtual void OnStop() { }

    /// <summary>
    /// Subclasses call this when a begin completes. Enters the running states; if one of them stops the actor, the rest
    /// is skipped. A begin during <see cref="CheckoutStop"/> completes after it.
    /// </summary>
    protected void CheckoutBegin()
    {
        _beginsAgain = _isStopping;
        if (_isStopping)
            return;
        var begin = ++_checkoutCount;
        OnBegin();
        foreach (var field in _runningStates)
        {
            if (_checkoutCount != begin)
                return;
            field.State.InitializeFor(this);
            field.State.CheckoutEnter(this);
        }
        if (_checkoutCount == begin)
            Began.Raise(this);
        if (_checkoutCount == begin)
            _actorBegan.Raise(this);
    }

    /// <summary>
    /// Subclasses call this when a stop completes. Exits the running states; if one of them stops or destroys the actor
    /// once more, the inner stop completes this one.
    /// </summary>
    protected void CheckoutStop()
    {
        var (stop, isOutermost) = (++_checkoutCount, !_isStopping);
        (_isStopping, _beginsAgain) = (true, false);
        try
        {
            OnStop();
            foreach (var field in _runningStates)
                if (field.State is { IsRunning: true } state)
                    state.CheckoutExit();
            if (_checkoutCount == stop)
                Stopped.Raise(this);
            if (_checkoutCount == stop)
                _actorStopped.Raise(this);
        }
        finally
        {
            _isStopping = !isOutermost;
        }
        if (isOutermost && _beginsAgain)
            CheckoutBegin();
    }

    /// <summary>
    /// Subclasses call this when a stop completes, to return the object to its pool or deactivate it.
    /// </summary>
    protected void LeaveObject(bool returnToPool, bool deactivate)
    {
        if (returnToPool && Alive(_poolMember))
            _poolMember.ReturnPool();
        else if (returnToPool)
            LogMissingPoolMember();
        if (deactivate)
            SceneObject.SetActive(false);
    }

    protected override void OnUpdateDataRecursively()
    {
        foreach (var field in _runningStates)
            field.State.UpdateDataRecursively(this);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        IsBeingDestroyed = true;
        try
        {
            Finish();
        }
        finally
        {
            // The events are raised even if Finish throws, so that nothing keeps a reference to a destroyed actor.
            OnDestroyed();
        }
    }

    private protected override void OnDestroyed()
    {
        _actorDestroyed.Raise(this);
        _disposal.Destroy.Raise(this);
        base.OnDestroyed();
        _disposal.AnyDispose.Raise(this);
    }

    void IDisposeRelay.ListenToPoolMember()
    {
        if (_isRegisteredToPoolMember)
            return;
        if (!Alive(_poolMember))
        {
            Log.Warning($"{Name} has no pool member, so onReturnPool will not be raised.", this);
            return;
        }
        _poolMember.onReturnPool += WhenReturnedToPool;
        _isRegisteredToPoolMember = true;
    }

    private void WhenReturnedToPool()
    {
        _disposal.ReturnPool.Raise(this);
        _disposal.AnyDispose.Raise(this);
    }
}
