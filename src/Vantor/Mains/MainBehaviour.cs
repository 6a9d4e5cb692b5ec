/*
 * Holds what mains share: data sets looked up in static registries with the main as key, string
 * tags with change events, membership of global groups, and a lazily resolved update handler.
 * Subclasses supply the pools, the tag set and the prepare, initialize, begin and stop steps, and
 * can raise the lifecycle callback lists declared here. The data set getters prepare a template on
 * demand, while the Try variants only look. When the object is discarded, the destroy event goes
 * out before the requests to remove data and events.
 */
namespace Vantor;

/// <summary>
/// Base class of all mains: identity, tags, groups and data sets. <see cref="CustomMainBehaviour"/> and
/// <see cref="Actor"/> implement begin and stop.
/// </summary>
public abstract class MainBehaviour : Component, IMainBehaviour, ISceneObjectPoolRegisterListener
{
    /// <summary>
    /// Key of the global group that holds the mains added by TryAddToExistingGroup; joining and
    /// leaving must use the same key.
    /// </summary>
    private const string ExistingGroup = "Existing";

    /// <summary>The object that holds the data set manifests; defaults to the main's own.</summary>
    [Serialized]
    private SceneObject? _dataSetManifestGO;

    /// <summary>Global groups that the main joins.</summary>
    [Serialized]
    private List<GenericKey> _groupTags = [];

    [Serialized]
    private GenericKey? _archetypeID;

    [Serialized]
    private ConfiguredUpdateHandler? _configuredUpdateHandler;

    /// <summary>Enables debug logging for the main and its states.</summary>
    [Serialized]
    private bool _canDebug;

    /// <summary>
    /// These lists back the public lifecycle events below. They are visible to subclasses in this
    /// assembly because begin, stop and the preparation steps are implemented there and have to
    /// raise them.
    /// </summary>
    private protected readonly CallbackList<Action<IMainBehaviour>> AllowAdditionalData = new();
    private protected readonly CallbackList<Action<IMainBehaviour>> DataReady = new();
    private protected readonly CallbackList<Action<IMainBehaviour>> Began = new();
    private protected readonly CallbackList<Action<IMainBehaviour>> Stopped = new();
    private protected readonly CallbackList<Action<IMainBehaviour>> Destroyed = new();
    private protected readonly CallbackList<Action<IMainBehaviour>> RemoveData = new();
    private protected readonly CallbackList<Action<IMainBehaviour>> RemoveEvents = new();
    private readonly CallbackList<Action<IMainBehaviour, string>> _tagAdded = new();
    private readonly CallbackList<Action<IMainBehaviour, string>> _tagRemoved = new();
    private readonly CallbackList<Action<IMainBehaviour, string>> _tagsChanged = new();
    /// <summary>
    /// The handler actually used, which may sit on a shared instance instead of being the authored
    /// reference.
    /// </summary>
    private ConfiguredUpdateHandler? _instanceConfiguredUpdateHandler;
    /// <summary>
    /// Tells "not looked up yet" apart from "looked up and found none", as the handler is null in
    /// both cases.
    /// </summary>
    private bool _isUpdateHandlerReceiveTried;
    /// <summary>
    /// Makes TryRemoveFromExistingGroup leave the group of all mains only if this main joined it.
    /// </summary>
    private bool _addedToExistingMains;

    public event Action<IMainBehaviour> onAllowAdditionalDataOnInitialize
    {
        add => AllowAdditionalData.Add(value);
        remove => AllowAdditionalData.Remove(value);
    }

    public event Action<IMainBehaviour> onMainDataReady
    {
        add => DataReady.Add(value);
        remove => DataReady.Remove(value);
    }

    public event Action<IMainBehaviour> onMainBegin
    {
        add => Began.Add(value);
        remove => Began.Remove(value);
    }

    public event Action<IMainBehaviour> onMainStop
    {
        add => Stopped.Add(value);
        remove => Stopped.Remove(value);
    }

    public event Action<IMainBehaviour> onDestroyMain
    {
        add => Destroyed.Add(value);
        remove => Destroyed.Remove(value);
    }

    public event Action<IMainBehaviour> requestRemoveData
    {
        add => RemoveData.Add(value);
        remove => RemoveData.Remove(value);
    }

    public event Action<IMainBehaviour> requestRemoveEvents
    {
        add => RemoveEvents.Add(value);
        remove => RemoveEvents.Remove(value);
    }

    public event Action<IMainBehaviour, string> onTagAdded
    {
        add => _tagAdded.Add(value);
        remove => _tagAdded.Remove(value);
    }

    public event Action<IMainBehaviour, string> onTagRemoved
    {
        add => _tagRemoved.Add(value);
        remove => _tagRemoved.Remove(value);
    }

    public event Action<IMainBehaviour, string> onTagsChanged
    {
        add => _tagsChanged.Add(value);
        remove => _tagsChanged.Remove(value);
    }

    public List<DataSetInfo> DataSetInfos { get; } = [];

    public virtual string MainID => Name;

    /// <summary>
    /// An empty string stands for a main without an archetype key, so callers need no null check.
    /// </summary>
    public string ArchetypeID => _archetypeID?.ID ?? "";

    public SceneObject? DataSetManifestGO => _dataSetManifestGO;

    public bool IsBeingDestroyed { get; private protected set; }

    public virtual bool OwnsBlackboard => true;

    public virtual bool CanDebug => _canDebug;

    public virtual Vector3 MoveDirection { get; set; }

    public virtual Vector3 FacingDirection { get; set; }

    public abstract IScriptableObjectPool? SOPool { get; }

    public abstract ISceneObjectPoolKeeper? GOPool { get; }

    public bool IsDataPrepared { get; private protected set; }

    public bool IsInitialized { get; private protected set; }

    public bool IsRunning { get; protected set; }

    public abstract HashSet<string> Tags { get; }

    public abstract Transform MovementTransform { get; set; }

    /// <summary>The main's update groups. Mains that reference the same template share one handler instance.</summary>
    public virtual IConfiguredUpdateBehaviour? ConfiguredUpdateHandler
    {
        get
        {
            if (_isUpdateHandlerReceiveTried)
                return _instanceConfiguredUpdateHandler;
            // Set before the lookup, so a main without a handler also does the work only once and
            // returns null from then on.
            _isUpdateHandlerReceiveTried = true;
            if (Alive(_configuredUpdateHandler))
            {
                var authored = _configuredUpdateHandler.SceneObject;
                var owner = GlobalPrefabs.CheckAndGetIfStaticPrefabInstance(authored);
                // If the call returned the authored object itself, the authored component is used
                // directly. Otherwise the component is fetched from the returned object, which is
                // how mains with the same template end up with one handler.
                _instanceConfiguredUpdateHandler =
                    owner == authored ? _configuredUpdateHandler : owner.GetComponent<ConfiguredUpdateHandler>();
            }
            return _instanceConfiguredUpdateHandler;
        }
        set
        {
            // Marks the lookup as done, so the getter returns the assigned handler and does not
            // replace it with the authored one.
            _isUpdateHandlerReceiveTried = true;
            _instanceConfiguredUpdateHandler = value as ConfiguredUpdateHandler;
        }
    }

    public abstract void PreparePrefabData();

    public abstract void InitializeIfNot();

    public abstract void BeginIfNot();

    public abstract void StopIfNot();

    public virtual void OnRegisteredToSceneObjectPool(bool startsActive)
    {
        if (CanDebug)
            Log.Info($"Main Behaviour -{Name}- registered to a pool,  calling InitializeIfNot() ...", this);
        // Initializes even when the object is registered inactive; startsActive is not consulted
        // here.
        InitializeIfNot();
    }

    public void UpdateDataRecursively()
    {
        // Does nothing before initialization. Subclasses put their work in OnUpdateDataRecursively
        // and can rely on this check when called from here.
        if (IsInitialized)
            OnUpdateDataRecursively();
    }

    /// <summary>
    /// Returns the one list shared by all callers that use this key, creating and registering it on
    /// first use.
    /// </summary>
    public UniqueMainListDataSet GetOrCreateMainGroupList(string key) =>
        MBDataSetDictionaryRegistry<UniqueMainListDataSet>.TryGetGlobalData(key, out var group)
            ? group
            : MBDataSetDictionaryRegistry<UniqueMainListDataSet>.CreateGlobalData(key, new(key));

    public T GetDataSet<T>()
        where T : class
    {
        // A template may be asked for data before anything else has prepared it, so the data is
        // prepared before the registry is read.
        PrepareIfTemplate();
        return MBDataSetRegistry<T>.Get(this);
    }

    public T GetDataSet<T>(int dataIndex)
        where T : class
    {
        PrepareIfTemplate();
        return MBDataSetArrayRegistry<T>.Get(this, dataIndex);
    }

    public T GetDataSet<T>(string dataID)
        where T : class
    {
        PrepareIfTemplate();
        return MBDataSetDictionaryRegistry<T>.Get(this, dataID);
    }

    /// <summary>
    /// Unlike GetDataSet, this neither prepares a template nor goes through the registry's Get; it
    /// returns null if the main has no entry.
    /// </summary>
    public T? TryGetDataSet<T>()
        where T : class => MBDataSetRegistry<T>.Data.GetValueOrDefault(this);

    /// <summary>
    /// Looks up the main first and the ID second, and returns null when either is missing.
    /// </summary>
    public T? TryGetDataSet<T>(string dataID)
        where T : class => MBDataSetDictionaryRegistry<T>.Data.GetValueOrDefault(this)?.GetValueOrDefault(dataID);

    public void ExecuteDataSetAction<T>(Action<T>? action)
        where T : class
    {
        // The data set is fetched even when the action is null, so a template is still prepared
        // and the registry still read.
        var data = GetDataSet<T>();
        action?.Invoke(data);
    }

    public void ExecuteDataSetAction<T>(int index, Action<T>? action)
        where T : class
    {
        var data = GetDataSet<T>(index);
        action?.Invoke(data);
    }

    public void ExecuteDataSetAction<T>(string dataID, Action<T>? action)
        where T : class
    {
        var data = GetDataSet<T>(dataID);
        action?.Invoke(data);
    }

    /// <summary>
    /// Answers false before initialization without touching Tags, which subclasses supply.
    /// </summary>
    public bool ContainsTag(string tag) => IsInitialized && Tags.Contains(tag);

    /// <summary>
    /// The events are raised after the set has changed, so handlers already find the tag. They are
    /// raised on each call, whether or not the tag was new; ModifyFlagTag notifies only on a
    /// change.
    /// </summary>
    public void AddTag(string tag)
    {
        Tags.Add(tag);
        RaiseTagEvent(_tagAdded, tag);
    }

    public void RemoveTag(string tag)
    {
        Tags.Remove(tag);
        RaiseTagEvent(_tagRemoved, tag);
    }

    /// <summary>
    /// Makes the tag's presence match the flag and stays silent if it already does. For example,
    /// true on a main that has the tag raises nothing, while false removes it and raises
    /// onTagRemoved, then onTagsChanged. Before initialization ContainsTag is false, so a false
    /// flag has no effect then.
    /// </summary>
    public void ModifyFlagTag(string t, bool flagValue)
    {
        if (ContainsTag(t) == flagValue)
            return;
        if (flagValue)
            AddTag(t);
        else
            RemoveTag(t);
    }

    /// <summary>
    /// Throws if the main has no update handler, as does unregistering. Pass the same tag and
    /// action to both calls.
    /// </summary>
    public void RegisterConfiguredUpdate(string tag, UpdateArgs args, Action action) =>
        RequireUpdateHandler().RegisterConfiguredUpdate(tag, args, action);

    public void UnregisterConfiguredUpdate(string tag, Action action) =>
        RequireUpdateHandler().UnregisterConfiguredUpdate(tag, action);

    protected virtual void OnUpdateDataRecursively() { }

    /// <summary>A main can be initialized while its object is still inactive.</summary>
    protected override void WhenDiscarded()
    {
        base.WhenDiscarded();
        OnDestroyed();
    }

    /// <summary>
    /// Called when an actor is destroyed, or a main that was never created. A created <see cref="CustomMainBehaviour"/>
    /// raises the destroy events itself.
    /// </summary>
    private protected virtual void OnDestroyed()
    {
        // Order matters to subscribers: those of the destroy event are told before anyone is asked
        // to remove the main's data or events.
        Destroyed.Raise(this);
        RemoveData.Raise(this);
        RemoveEvents.Raise(this);
    }

    /// <summary>
    /// Joins the group of all mains and the groups of its tags, and appends the main count to the object's name.
    /// </summary>
    protected void TryAddToExistingGroup()
    {
        var existing = GetOrCreateMainGroupList(ExistingGroup);
        existing.Add(this);
        // The count is read after the add, so it includes this main. If the list then holds 3
        // mains, "Guard" becomes "Guard3". MainID returns Name unless overridden, so it changes
        // too.
        Name += existing.MainList.Count;
        _addedToExistingMains = true;
        foreach (var tag in _groupTags)
            GetOrCreateMainGroupList(tag.ID).Add(this);
    }

    protected void TryRemoveFromExistingGroup()
    {
        if (_addedToExistingMains)
            GetOrCreateMainGroupList(ExistingGroup).Remove(this);
        foreach (var tag in _groupTags)
            GetOrCreateMainGroupList(tag.ID).Remove(this);
    }

    protected void PrepareDataSets()
    {
        // Manifests come from the assigned object if there is one, otherwise from the main's own
        // object. Each manifest found there installs its data for this main, so several can be
        // combined.
        foreach (var manifest in (_dataSetManifestGO ?? SceneObject).GetComponents<MBDataSetManifest>())
            manifest.InstallManifestData(this);
    }

    private protected void LogMissingPoolMember() =>
        Log.Error($"{Name} should return to its pool but has no pool member.", this);

    private void RaiseTagEvent(CallbackList<Action<IMainBehaviour, string>> handlers, string tag)
    {
        // Handlers of the specific event run first, then those of onTagsChanged, which receive the
        // tag but not whether it was added or removed.
        handlers.Raise(this, tag);
        _tagsChanged.Raise(this, tag);
    }

    private void PrepareIfTemplate()
    {
        // PreparePrefabData is called on each data set request to a template, so implementations
        // must tolerate repeated calls.
        if (SceneObject.IsTemplate)
            PreparePrefabData();
    }

    /// <summary>
    /// Turns a missing handler into an exception that names the main, instead of a null reference
    /// at the call.
    /// </summary>
    private IConfiguredUpdateBehaviour RequireUpdateHandler() =>
        ConfiguredUpdateHandler ?? throw new InvalidOperationException($"{Name} has no configured update handler.");
}
