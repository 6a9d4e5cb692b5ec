namespace Vantor;

/// <summary>
/// Base class of state components, which an owner enters and exits for a main. Subclasses override the enter and exit
/// hooks, and resolve their variables in the <c>OnGetVariables</c> hooks.
/// </summary>
public class MonoStateComponent
    : Component,
        IActorState,
        IGraphDisplayable,
        IComponentInterface,
        IConfiguredUpdateObject
{
    /// <summary>Skips the enter hooks if the main is not initialized.</summary>
    [Serialized]
    private bool _dontEnterBeforeInitialized;

    /// <summary>Skips the enter hooks if the main is being destroyed.</summary>
    [Serialized]
    private bool _dontEnterOnBeingDestroyed;

    /// <summary>The key that state fields use to find this state.</summary>
    [Serialized]
    private string _stateKey = "";

    /// <summary>Resolves variables in <see cref="_specificBlackboard"/> instead of the main's blackboard.</summary>
    [Serialized]
    private bool _useSpecificBlackboard;

    [Serialized]
    private BaseVariableBlackboard? _specificBlackboard;

    /// <summary>The owner calls <see cref="InsertMain"/> itself.</summary>
    [Serialized]
    private bool _insertMainManually;

    /// <summary>Keeps the first inserted main permanently.</summary>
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

    /// <summary>The inserted main's blackboard. Subclasses can replace it.</summary>
    protected IVariableBlackboard? _variableBlackboard;

    public event Action<IActorState> onStateFinish
    {
        add => _stateFinish.Add(value);
        remove => _stateFinish.Remove(value);
    }

    /// <summary>The inserted main; only valid when <see cref="HasMain"/> is true.</summary>
    public IMainBehaviour Main => _main!;

    /// <summary>The inserted main as an actor; only valid when <see cref="HasActor"/> is true.</summary>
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

    /// <summary>The blackboard in which the state resolves its variables; null if there is none.</summary>
    public IVariableBlackboard? VariableBlackboard =>
        _useSpecificBlackboard ? _specificBlackboard
        : _hasBlackboardMain ? _variableBlackboard
        : null;

    /// <summary>The main that is using the inserted main.</summary>
    public IMainBehaviour? UserOfMain => MainAddress.User(_main);

    public ISceneObjectPoolKeeper? GOPool => HasMain ? _main!.GOPool : DefaultPoolProvider.GetGOPool();

    public IUpdateBehaviour UpdateBehaviour => TickSource.Of<IUpdateBehaviour>(_main);

    public IFixedUpdateBehaviour FixedUpdateBehaviour => TickSource.Of<IFixedUpdateBehaviour>(_main);

    public ILateUpdateBehaviour LateUpdateBehaviour => TickSource.Of<ILateUpdateBehaviour>(_main);

    /// <summary>Identifies the current enter, so that a composite can tell whether it was exited or entered again.</summary>
    private protected int EnterCount { get; private set; }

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
        var enter = ++EnterCount;
        if (HasMain && IsRefused(_main!))
            return;

        // A hook may cause the owner to exit this state, in which case the remaining hooks must not run.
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

    /// <summary>Marks the state as finished, once per enter. The owner decides when to exit it.</summary>
    public void FinishIfNot()
    {
        if (IsFinished)
            return;
        IsFinished = true;
        _stateFinish.Raise(this);
        if (CanDebug)
            Log.Info(Name + " Finished", this);
    }

    /// <summary>Caches the main, its actor and its blackboard, then runs the hooks that resolve variables.</summary>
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

    /// <summary>
    /// Subscribes a callback to update, fixed update or late update. Unregister the same delegate on exit.
    /// </summary>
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
            throw new InvalidOperationException($"Could not retrieve the template {Name} from a pool.");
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

    /// <summary>A main that is destroyed while running doesn't exit its states.</summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _subscriptions?.ReleaseAll();
    }

    /// <summary>A state can be entered while its object is inactive.</summary>
    protected override void WhenDiscarded()
    {
        base.WhenDiscarded();
        _subscriptions?.ReleaseAll();
    }

    protected virtual void OnFirstEnable() { }

    /// <summary>Called on every <see cref="InsertMain"/>, with or without a main.</summary>
    protected virtual void OnGetVariablesFromAny() { }

    protected virtual void OnGetVariablesFromActor() { }

    /// <summary>Called on every <see cref="InsertMain"/> with a main that owns a blackboard.</summary>
    protected virtual void OnGetVariablesFromBBMain() { }

    /// <summary>Composites override this to forward the updated main to their running children.</summary>
    protected virtual void OnRecursiveDataUpdate(IMainBehaviour? main) { }

    protected virtual void OnActorEnter() { }

    protected virtual void OnBBMainEnter() { }

    protected virtual void OnAnyEnter() { }

    protected virtual void OnActorExit() { }

    protected virtual void OnBBMainExit() { }

    protected virtual void OnAnyExit() { }

    private protected bool IsStillIn(int enter) => IsRunning && EnterCount == enter;

    private bool IsRefused(IMainBehaviour main) =>
        (_dontEnterOnBeingDestroyed && main.IsBeingDestroyed) || (_dontEnterBeforeInitialized && !main.IsInitialized);
}
