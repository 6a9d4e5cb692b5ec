namespace Vantor;

/// <summary>
/// The main of characters, abilities and level objects. Preparing, initializing, beginning and stopping are all
/// idempotent.
/// </summary>
public class CustomMainBehaviour : MainBehaviour, IVariableBlackboardOwner
{
    /// <summary>The variables that the main's states and components share.</summary>
    [Serialized]
    private BaseVariableBlackboard? _blackboard;

    [Serialized]
    private bool _useCustomMovementTransform;

    [Serialized]
    private Transform? _customMovementTransform;

    /// <summary>What happens to the object after the main stops.</summary>
    [Serialized]
    private StopActions _stopActions;

    [Serialized]
    private GOPoolMember? _poolMember;

    private HashSet<string>? _tags;
    private bool _isPrefabPrepared;
    private bool _isStopping;

    public enum StopActions
    {
        Nothing,
        ReturnPool,
        SetActiveFalse,
    }

    public override string MainID => Alive(_poolMember) ? _poolMember.PrefabID : base.MainID;

    /// <summary>Null until the main has prepared its data.</summary>
    public override HashSet<string> Tags => _tags!;

    public IVariableBlackboard VariableBlackboard => _blackboard!;

    public override Transform MovementTransform
    {
        get => _useCustomMovementTransform ? _customMovementTransform! : Transform;
        set => _customMovementTransform = value;
    }

    public override IScriptableObjectPool? SOPool => DefaultPoolProvider.GetSOPool();

    public override ISceneObjectPoolKeeper? GOPool => DefaultPoolProvider.GetGOPool();

    public void PrepareDataIfNot()
    {
        if (IsDataPrepared)
            return;
        PrepareData();
        IsDataPrepared = true;
        DataReady.Raise(this);
    }

    public override void PreparePrefabData()
    {
        if (_isPrefabPrepared)
            return;
        Log.Info("Creating prefab data", this);
        // Set first, because data sets may look each other up while they are being installed.
        _isPrefabPrepared = true;
        PrepareData();
    }

    public override void InitializeIfNot()
    {
        if (IsInitialized)
            return;
        PrepareDataIfNot();
        OnInitialize();
        ConfiguredUpdateHandler?.InitializeIfNot();
        IsInitialized = true;
    }

    /// <summary>The main must be initialized first. A begin while it stops takes effect once it has stopped.</summary>
    public override void BeginIfNot()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        if (!_isStopping)
            Begin();
    }

    public override void StopIfNot()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        if (_isStopping)
            return;
        _isStopping = true;
        try
        {
            OnStop();
            Stopped.Raise(this);
        }
        finally
        {
            _isStopping = false;
        }
        if (IsRunning)
            Begin();
        else if (_stopActions == StopActions.SetActiveFalse)
            SceneObject.SetActive(false);
        else if (_stopActions == StopActions.ReturnPool)
            ReturnToPool();
    }

    protected virtual void OnAwake() { }

    protected virtual HashSet<string> OnCreateTagSet() => [];

    protected virtual void OnInitialize() { }

    protected virtual void OnBegin() { }

    protected virtual void OnStop() { }

    protected virtual void OnBeingDestroyed() { }

    protected virtual void OnDestroyWhileRunning() => IsRunning = false;

    protected virtual void OnDestroyWhileNotRunning() { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        TryAddToExistingGroup();
        OnAwake();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        IsBeingDestroyed = true;
        try
        {
            OnBeingDestroyed();
            if (IsRunning)
                OnDestroyWhileRunning();
            else
                OnDestroyWhileNotRunning();
            Destroyed.Raise(this);
        }
        finally
        {
            // Runs even if a hook throws, so that nothing keeps a reference to a destroyed main.
            RemoveData.Raise(this);
            RemoveEvents.Raise(this);
            TryRemoveFromExistingGroup();
        }
    }

    private void Begin()
    {
        if (_stopActions == StopActions.SetActiveFalse)
            SceneObject.SetActive(true);
        OnBegin();
        // The running state may have stopped the main.
        if (IsRunning)
            Began.Raise(this);
    }

    private void PrepareData()
    {
        _tags = OnCreateTagSet();
        _blackboard?.InitializeStandard();
        PrepareDataSets();
        AllowAdditionalData.Raise(this);
    }

    private void ReturnToPool()
    {
        if (Alive(_poolMember))
            _poolMember.ReturnPool();
        else
            LogMissingPoolMember();
    }
}
