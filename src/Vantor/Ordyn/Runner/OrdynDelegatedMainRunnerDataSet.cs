/*
 * Takes a start request along a fixed path: listeners may veto it, the instance is fetched,
 * initialized, related to its user, parented if wanted, begun, and then recorded in a list and in
 * a map by main ID. A cancel only finds the instance and tells its use to end. Ends come back
 * through the use's events to Release, which undoes relations, subscriptions and records before it
 * reports them. OnInitializeData has to run first, since it registers the request handlers and
 * looks up the list and the map.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Starts and cancels mains on behalf of its own main, their user, and reports how each use ends.</summary>
public class OrdynDelegatedMainRunnerDataSet : MBDataSet
{
    private const string TestRequestID = "Testing";

    /// <summary>All running mains in start order.</summary>
    [Serialized]
    private VantDataSetGetter<OrdynListDataSet<IMainBehaviour>> _runningList = new();

    /// <summary>The running instances of each main ID in start order.</summary>
    [Serialized]
    private VantDataSetGetter<OrdynDictionaryDataSet<string, List<IMainBehaviour>>> _runningDictionary = new();

    [Serialized]
    private OrdynReturnEventField<DMRRequestStartSendArgs, bool> _requestStartMain = new();

    [Serialized]
    private OrdynReturnEventField<DMRRequestCancelSendArgs, bool> _requestCancelMain = new();

    [Serialized]
    private OrdynEventField<DMREventArgs> _eventOnCancelOrFinish = new();

    /// <summary>Optional; its ID is passed as the runner type in every event.</summary>
    [Serialized]
    private DataSetKeySelector<OrdynDelegatedMainRunnerDataSet> _typeKey;

    /// <summary>The template that the debug commands start and cancel.</summary>
    [Serialized]
    private SceneObject? _testPrefab;

    [Serialized]
    private List<RelationKey> _testUserToUsedRelations = [];

    [Serialized]
    private List<RelationKey> _testUsedToUserRelations = [];

    /// <summary>
    /// One object serves all starts. RequestStartMain sets it to true before it asks the listeners,
    /// and the value left after the last of them decides.
    /// </summary>
    private readonly OrdynDelegateObject<bool> _newAbilityStartDelegateObj = new();
    /// <summary>
    /// Kept in a field because unsubscribing needs the same delegate that was subscribed; a lambda
    /// written anew in Release would not match.
    /// </summary>
    private readonly Action<MainUsedMainEventArgs> _onFinished;
    private readonly Action<MainUsedMainEventArgs> _onCancelled;

    public OrdynDelegatedMainRunnerDataSet()
    {
        _onFinished = args => Release(args, cancelled: false);
        _onCancelled = args => Release(args, cancelled: true);
    }

    public event Action<DMRValidateArgs>? onValidateMainStart;

    /// <summary>The instance is initialized, but not yet related, parented or begun.</summary>
    public event Action<DMREventArgs>? onStartMainConfirmed;

    /// <summary>The instance is related to its user and about to begin.</summary>
    public event Action<DMREventArgs>? onDelegatePrepareInstanceDataBeforeStart;

    public event Action<DMREventArgs>? onMainFinish;
    public event Action<DMREventArgs>? onMainCancelled;
    public event Action<DMREventArgs>? onMainCancelledOrFinished;

    public OrdynListDataSet<IMainBehaviour> RunningList => _runningList.Data;

    public OrdynDictionaryDataSet<string, List<IMainBehaviour>> RunningDictionary => _runningDictionary.Data;

    public string Type => Alive(_typeKey.Key) ? _typeKey.Key.ID : "Default";

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        _requestStartMain.Register(main, RequestStartMain);
        _requestCancelMain.Register(main, RequestCancelMain);
        // RunningList and RunningDictionary read the Data of these getters, so both are looked up
        // here, before a request can use them. OrdynDMRManifest installs the list and the map
        // ahead of the runner for this.
        _runningDictionary.GetDataSet(main);
        _runningList.GetDataSet(main);
    }

    protected override void OnRemoveData(IMainBehaviour main)
    {
        base.OnRemoveData(main);
        _requestStartMain.Unregister(main, RequestStartMain);
        _requestCancelMain.Unregister(main, RequestCancelMain);
    }

    public bool RequestStartMain(DMRRequestStartSendArgs sendArgs) => RequestStartMain(sendArgs, out _);

    /// <summary>Returns false when a listener vetoes the start.</summary>
    public bool RequestStartMain(DMRRequestStartSendArgs sendArgs, [NotNullWhen(true)] out IMainBehaviour? startedMain)
    {
        // The veto is settled before an instance is fetched, so a refused start takes nothing from
        // the pool and leaves startedMain null.
        startedMain = null;
        _newAbilityStartDelegateObj.DelegateObject = true;
        onValidateMainStart?.Invoke(new(Type, sendArgs.MainID, sendArgs.Prefab, _newAbilityStartDelegateObj));
        if (!_newAbilityStartDelegateObj.DelegateObject)
            return false;
        // A template is swapped for an instance from the user's pool; an object that is not a
        // template is itself started.
        var instance = sendArgs.Prefab.IsTemplate ? Main.GOPool!.Retrieve(sendArgs.Prefab)! : sendArgs.Prefab;
        startedMain = instance.GetComponent<IMainBehaviour>()!;
        startedMain.ConfiguredUpdateHandler = Main.ConfiguredUpdateHandler;
        startedMain.InitializeIfNot();

        var args = new DMREventArgs(sendArgs.RequestID, Type, sendArgs.MainID, startedMain);
        onStartMainConfirmed?.Invoke(args);
        Relate(startedMain, Main, sendArgs.UsedToUserRelations);
        Relate(Main, startedMain, sendArgs.UserToUsedRelations);
        onDelegatePrepareInstanceDataBeforeStart?.Invoke(args);

        var use = startedMain.GetDataSet<VantMainUsedMainDataSet>();
        // Subscribed before BeginUse, so that a use which ends during its begin still reaches
        // Release.
        use.onMainFinished += _onFinished;
        use.onMainCancelled += _onCancelled;
        if (!sendArgs.DoNotParentToUser)
        {
            // The local pose is reset after the parent is set, which puts the instance at the
            // user's origin with the user's rotation.
            instance.Transform.SetParent(Main.Transform);
            instance.Transform.LocalRotation = Quaternion.Identity;
            instance.Transform.LocalPosition = Vector3.Zero;
        }
        use.BeginUse(Main);
        // A use that ended during its begin has already been released.
        if (use.IsFinishedOrCancelled)
            return true;
        // Recorded only after the begin, so a cancel by ID that arrives while BeginUse runs does
        // not find this instance.
        RunningList.Add(startedMain);
        RunningDictionary.Dictionary.AddOrCreate(sendArgs.MainID, startedMain);
        return true;
    }

    /// <summary>Returns false when no such instance is running.</summary>
    public bool RequestCancelMain(DMRRequestCancelSendArgs sendArgs)
    {
        if (!RunningDictionary.Dictionary.TryGetValue(sendArgs.MainID, out var instances))
            return false;
        // The index counts the running instances of this ID from the oldest. With three running, 0
        // to 2 are valid and 3 is refused, as is the -1 that IndexOf gives for an unknown
        // instance.
        if (sendArgs.MainIndex < 0 || sendArgs.MainIndex >= instances.Count)
            return false;
        // The records are not touched here; Release removes the instance when its use reports the
        // cancel.
        instances[sendArgs.MainIndex].GetDataSet<VantMainUsedMainDataSet>().ForceCancelMain(sendArgs.RequestID);
        return true;
    }

    /// <summary>
    /// Uses the template's name as the main ID, not its PoolID, and TestCancelPrefab does the same
    /// so that the two match.
    /// </summary>
    public void TestStartPrefab()
    {
        if (Alive(_testPrefab))
            RequestStartMain(
                new(
                    TestRequestID,
                    _testPrefab.Name,
                    _testPrefab,
                    false,
                    _testUserToUsedRelations,
                    _testUsedToUserRelations
                )
            );
    }

    public void TestCancelPrefab()
    {
        if (Alive(_testPrefab))
            RequestCancelMain(new(TestRequestID, _testPrefab.Name));
    }

    private static void Relate(IMainBehaviour owner, IMainBehaviour relative, List<RelationKey>? keys)
    {
        if (keys is null)
            return;
        // The relation data is looked up per key, so an owner without any is no problem when the
        // list is empty.
        foreach (var key in keys)
            owner.GetDataSet<VantRelationDataSet>().TryAddRelation(key, relative);
    }

    /// <summary>
    /// Runs once the use has ended, and clears up first so that listeners find the instance already
    /// unrelated and unrecorded.
    /// </summary>
    private void Release(MainUsedMainEventArgs ended, bool cancelled)
    {
        var instance = ended.Instance;
        instance.TryGetDataSet<VantRelationDataSet>()?.TryRemoveRelative(Main);
        Main.TryGetDataSet<VantRelationDataSet>()?.TryRemoveRelative(instance);
        var use = instance.GetDataSet<VantMainUsedMainDataSet>();
        // Without this, an instance that is started again would be subscribed twice and released
        // twice for one end.
        use.onMainFinished -= _onFinished;
        use.onMainCancelled -= _onCancelled;
        RunningList.Remove(instance);
        // The key goes with its last instance: of two under one ID, the first to end leaves a list
        // of one, the second removes the entry. A use that ended during its begin was not
        // recorded, so nothing is removed for it.
        if (RunningDictionary.Dictionary.TryGetValue(ended.MainID, out var instances))
            if (instances.Remove(instance) && instances.Count == 0)
                RunningDictionary.Remove(ended.MainID);

        // Carries the ID that came with the end, which for a cancel may differ from the ID of the
        // start request.
        var args = new DMREventArgs(ended.EventID, Type, ended.MainID, instance);
        (cancelled ? onMainCancelled : onMainFinish)?.Invoke(args);
        onMainCancelledOrFinished?.Invoke(args);
        _eventOnCancelOrFinish.Raise(Main, args);
    }
}
