namespace Vantor;

/// <summary>
/// The unit of behaviour: an owner enters it for a main and leaves it again. Subclasses override the enter and exit hooks,
/// and read their variables in the hooks that run whenever a main is inserted.
/// </summary>
public class MonoStateComponent
    : Component,
        IActorState,
        IGraphDisplayable,
        IComponentInterface,
        IConfiguredUpdateObject
{
    /// <summary>Don't run the enter hooks while the main isn't initialized.</summary>
    [Serialized]
    private bool _dontEnterBeforeInitialized;

    /// <summary>Don't run the enter hooks while the main is being destroyed.</summary>
    [Serialized]
    private bool _dontEnterOnBeingDestroyed;

    /// <summary>The key by which state fields find the state.</summary>
    [Serialized]
    private string _stateKey = "";

    [Serialized]
    private bool _useSpecificBlackboard;

    [Serialized]
    private BaseVariableBlackboard? _specificBlackboard;

    /// <summary>The owner calls <see cref="InsertMain"/> itself.</summary>
    [Serialized]
    private bool _insertMainManually;

    /// <summary>Keep the first main for good.</summary>
    [Serialized]
    private bool _insertOnce;

    private readonly CallbackList<Action<IActorState>> _stateFinish = new();
    private SubscriptionScope? _subscriptions;
    private IMainBehaviour? _main;
    private IActor? _actor;
    private bool _hasBlackboardMain;
    private bool _insertedOnce;
    private bool _wasEnabledOnce;
    private bool _isPluggableRetrieval;
    private int _enterCount;

    /// <summary>The inserted main's blackboard. A subclass may put another one in its place.</summary>
    protected IVariableBlackboard? _variableBlackboard;

    public event Action<IActorState> onStateFinish
    {
        add => _stateFinish.Add(value);
        remove => _stateFinish.Remove(value);
    }

    /// <summary>The inserted main; missing when <see cref="HasMain"/> is false.</summary>
    public IMainBehaviour Main => _main!;

    /// <summary>The inserted main as an actor; missing when <see cref="HasActor"/> is false.</summary>
    public IActor Actor => _actor!;

    public bool HasMain { get; private set; }

    public bool HasActor { get; private set; }

    public bool IsRunning { get; private set; }

    public bool IsFinished { get; private set; }

    public bool IsPoolableScriptableObject => false;

    public IActorState RealReference => this;

    public string StateKey => _stateKey;

    public string DisplayID => _stateKey;

    public virtual string Description => "No Description";

    public virtual StateFlags Flags => (IsRunning ? StateFlags.Running : 0) | (IsFinished ? StateFlags.Finished : 0);

    public bool CanDebug => HasMain && _main!.CanDebug;

    public bool InsertMainManually
    {
        get => _insertMainManually;
        set => _insertMainManually = value;
    }

    /// <summary>Where the state finds its variables; missing without a main that owns a blackboard.</summary>
    public IVariableBlackboard? VariableBlackboard =>
        _useSpecificBlackboard ? _specificBlackboard
        : _hasBlackboardMain ? _variableBlackboard
        : null;

    /// <summary>The main that uses the inserted one.</summary>
    public IMainBehaviour? UserOfMain => MainAddress.User(_main);

    public ISceneObjectPoolKeeper? GOPool => HasMain ? _main!.GOPool : DefaultPoolProvider.GetGOPool();

    public IUpdateBehaviour UpdateBehaviour => TickSource.Of<IUpdateBehaviour>(_main);

    public IFixedUpdateBehaviour FixedUpdateBehaviour => TickSource.Of<IFixedUpdateBehaviour>(_main);

    public ILateUpdateBehaviour LateUpdateBehaviour => TickSource.Of<ILateUpdateBehaviour>(_main);

    internal SubscriptionScope Subscriptions => _subscriptions ??= new();

    public void CheckoutEnter(IMainBehaviour? main)
    {
        if (!_insertMainManually)
            InsertMain(main);
        if (IsRunning)
        {
            Log.Error(
                $"You cannot enter a state that you have already entered.{Name}-{_main?.Name}-{GetType().Name}",
                this
            );
            return;
        }
        if (CanDebug)
            Log.Info($"Entered {Name}-{GetType().Name}", this);
        IsRunning = true;
        IsFinished = false;
        var enter = ++_enterCount;
        if (HasMain && IsRefused(_main!))
            return;

        // A hook may raise a signal that makes the owner leave the state: the hooks still to come must not run then.
        if (HasMain && _hasBlackboardMain)
            OnBBMainEnter();
        if (HasMain && HasActor && IsStillIn(enter))
            OnActorEnter();
        if (IsStillIn(enter))
            OnAnyEnter();
    }

    public void CheckoutExit()
    {
        if (!IsRunning)
        {
            Log.Error("You cannot exit a state that you haven't entered." + Name, this);
            return;
        }
        IsRunning = false;
        _subscriptions?.ReleaseAll();
        if (_hasBlackboardMain)
            OnBBMainExit();
        if (HasActor)
            OnActorExit();
        OnAnyExit();
    }

    public void CheckoutInstant(IMainBehaviour? main)
    {
        CheckoutEnter(main);
        CheckoutExit();
    }

    /// <summary>Reports the end of the state's work, once for each enter. The owner leaves the state when it likes.</summary>
    public void FinishIfNot()
    {
        if (IsFinished)
            return;
        IsFinished = true;
        _stateFinish.Raise(this);
        if (CanDebug)
            Log.Info(Name + " Finished", this);
    }

    /// <summary>Takes the main, its actor and its blackboard, and lets the state find its variables.</summary>
    public void InsertMain(IMainBehaviour? main)
    {
        if (_insertOnce && _insertedOnce)
            return;
        _insertedOnce = true;
        _main = main;
        HasMain = Alive(main);
        if (HasMain)
        {
            _actor = main as IActor;
            HasActor = _actor is not null;
            _hasBlackboardMain = main!.OwnsBlackboard;
            if (_hasBlackboardMain)
            {
                _variableBlackboard = (main as IVariableBlackboardOwner)?.VariableBlackboard;
                OnGetVariablesFromBBMain();
            }
            if (HasActor)
                OnGetVariablesFromActor();
        }
        OnGetVariablesFromAny();
    }

    public void UpdateDataRecursively(IMainBehaviour? main)
    {
        if (IsRunning)
            InsertMain(main);
        OnRecursiveDataUpdate(main);
    }

    /// <summary>Adds a callback for every frame, step or after-frame. Remove the same one on exit.</summary>
    public void RegisterUpdate(UpdateMode mode, Action onUpdate)
    {
        if (mode == UpdateMode.Update)
            UpdateBehaviour.onUpdate += onUpdate;
        else if (mode == UpdateMode.FixedUpdate)
            FixedUpdateBehaviour.onFixedUpdate += onUpdate;
        else if (mode == UpdateMode.LateUpdate)
            LateUpdateBehaviour.onLateUpdate += onUpdate;
    }

    public void UnregisterUpdate(UpdateMode mode, Action onUpdate)
    {
        if (mode == UpdateMode.Update)
            UpdateBehaviour.onUpdate -= onUpdate;
        else if (mode == UpdateMode.FixedUpdate)
            FixedUpdateBehaviour.onFixedUpdate -= onUpdate;
        else if (mode == UpdateMode.LateUpdate)
            LateUpdateBehaviour.onLateUpdate -= onUpdate;
    }

    public void RegisterConfiguredUpdate(string tag, UpdateArgs args, Action action) =>
        Main.RegisterConfiguredUpdate(tag, args, action);

    public void UnregisterConfiguredUpdate(string tag, Action action) => Main.UnregisterConfiguredUpdate(tag, action);

    public IActorState GetPluggableInstance(IScriptableObjectPool? pool, ISceneObjectPoolKeeper? goPool)
    {
        if (!SceneObject.IsTemplate)
            return this;
        if (goPool?.Retrieve(SceneObject)?.GetComponent<MonoStateComponent>() is not { } instance)
            throw new InvalidOperationException($"No instance of the template {Name} could be had from a pool.");
        instance._isPluggableRetrieval = true;
        return instance;
    }

    public void HandleIfPluggableInstance()
    {
        if (!_isPluggableRetrieval)
            return;
        GetComponent<ISceneObjectPoolMember>()?.ReturnPool();
        _isPluggableRetrieval = false;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_wasEnabledOnce)
            return;
        _wasEnabledOnce = true;
        OnFirstEnable();
    }

    protected virtual void OnFirstEnable() { }

    /// <summary>At every insertion, with or without a main.</summary>
    protected virtual void OnGetVariablesFromAny() { }

    protected virtual void OnGetVariablesFromActor() { }

    /// <summary>At every insertion of a main that owns a blackboard.</summary>
    protected virtual void OnGetVariablesFromBBMain() { }

    /// <summary>For composites: hand the changed main on to the running children.</summary>
    protected virtual void OnRecursiveDataUpdate(IMainBehaviour? main) { }

    protected virtual void OnActorEnter() { }

    protected virtual void OnBBMainEnter() { }

    protected virtual void OnAnyEnter() { }

    protected virtual void OnActorExit() { }

    protected virtual void OnBBMainExit() { }

    protected virtual void OnAnyExit() { }

    private bool IsStillIn(int enter) => IsRunning && _enterCount == enter;

    private bool IsRefused(IMainBehaviour main) =>
        (_dontEnterOnBeingDestroyed && main.IsBeingDestroyed) || (_dontEnterBeforeInitialized && !main.IsInitialized);
}
