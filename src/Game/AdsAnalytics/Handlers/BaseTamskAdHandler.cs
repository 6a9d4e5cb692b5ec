/*
 * Forms the common core of the ad handlers, between the game's signals and variables, an operator
 * that loads and shows ads, and the callbacks of the ad format. Entry prepares the operator,
 * connects the variables and subscribes; exit undoes the callbacks and finishes the operator. A
 * show request passes CheckShouldShow, raises the attempt event and goes to the operator, and the
 * outcome comes back through the format's callbacks, which update the variables and raise the
 * handler's own events. A failed load sets a flag that the per-frame Tick turns into a delayed
 * retry. Subclasses choose the format and override single steps.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// Handles one ad format: serves its requests through an operator, raises its events and retries failed loads.
/// </summary>
public abstract class BaseTamskAdHandler : MonoStateComponent
{
    /// <summary>Log loads, clicks and denied requests.</summary>
    [Serialized]
    private bool _showDebug;

    /// <summary>Name of the format in log lines.</summary>
    [Serialized]
    private string _adDebugName = "Inter";

    [Serialized]
    private bool _loadAtEnter;

    /// <summary>Poll the service every frame for whether an ad is ready.</summary>
    [Serialized]
    private bool _continuousReadyChecks;

    /// <summary>Delay before a failed load is retried.</summary>
    [Serialized]
    private Timer _loadRetryTimer = new();

    [Serialized]
    private AdRequestSignalContainer _requestShowAd;

    [Serialized]
    private AdEventSignalContainer _attempt;

    [Serialized]
    private AdEventSignalContainer _loaded;

    [Serialized]
    private AdEventSignalContainer _loadFailed;

    [Serialized]
    private AdEventSignalContainer _clicked;

    [Serialized]
    private VarField<boolCVK, bool> _isBeingDisplayed = new();

    [Serialized]
    private VarField<boolCVK, bool> _isReady = new();

    [Serialized]
    private VarField<intCVK, int> _currentLevelIndex = new();

    /// <summary>For iOS builds; a desktop uses the Android unit.</summary>
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private GenericKey? _iosAdUnit;

    /// <summary>Its id is the ad unit id.</summary>
    [Serialized]
    private GenericKey _androidAdUnit;

    [Serialized]
    private IVantorTamskAdOperator _adOperator;

    /// <summary>
    /// Both stay null until a request is accepted, so a load event before that carries no placement
    /// or tag.
    /// </summary>
    private string _latestRequestedAdPlacement;
    private string _latestRequestedAdTag;

    public string AdDebugName => _adDebugName;

    public AdEventSignalContainer Attempt => _attempt;

    public AdEventSignalContainer Loaded => _loaded;

    public AdEventSignalContainer LoadFailed => _loadFailed;

    public AdEventSignalContainer Clicked => _clicked;

    /// <summary>
    /// This and the two variable properties below rely on OnActorEnter having called Get on their
    /// fields; the null-forgiving operator only silences the compiler.
    /// </summary>
    public IVariable<bool> IsBeingDisplayed => _isBeingDisplayed.Variable!;

    public IVariable<bool> IsReady => _isReady.Variable!;

    public IVariable<int> CurrentLevelIndex => _currentLevelIndex.Variable!;

    public IVantorTamskAdOperator AdOperator => _adOperator;

    public string AdUnit => _androidAdUnit.ID;

    /// <summary>
    /// Set by a failed load and cleared by Tick after the retry. Setting it from outside schedules
    /// a load in the same way.
    /// </summary>
    public bool ShouldRetryLoading { get; set; }

    /// <summary>The format whose callbacks the handler subscribes to, for all of its ad units.</summary>
    protected abstract IAdFormat Format { get; }

    public void ExecuteRequestShowAd(AdRequestArgs args)
    {
        // A denied request ends here: it raises no attempt and leaves the stored placement and tag
        // of the previous request in place.
        if (!CheckShouldShow())
        {
            LogDebug("Request denied because should show false" + _adDebugName);
            return;
        }
        // The explicit object return type makes the copy a Dictionary<string, object>, the type
        // OnRequestShowAd takes. Without parameters, data stays null.
        var data = args.ParameterDictionary?.ToDictionary(pair => pair.Key, object (pair) => pair.Value);
        _attempt.Raise(new(args.OverridingAdUnitID, args.Placement, args.RequestTag, 0, null!));
        (_latestRequestedAdPlacement, _latestRequestedAdTag) = (args.Placement, args.RequestTag);
        // Comes after the placement and tag are stored, because a callback raised during the call
        // already reads them through EventArgs.
        OnRequestShowAd(args, data);
    }

    public void TestLoadAd() => ExecuteLoad();

    public void TestShowAd() => RequestShow("TestShowAd", "TestShowAdTag");

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _adOperator.Initialize();
        _isBeingDisplayed.Get(VariableBlackboard);
        // The operator receives the variables themselves, not their current values, so they must
        // be fetched from the blackboard before this point.
        _adOperator.IsReady = _isReady.Get(VariableBlackboard);
        _adOperator.CurrentLevelIndex = _currentLevelIndex.Get(VariableBlackboard);
        _adOperator.AdUnit = AdUnit;
        IsReady.onRequest += OnRequestIsReady;
        this.Subscribe(_requestShowAd, (s, args) => s.ExecuteRequestShowAd(args));
        RegisterQuellnetCallbacks();
        this.OnUpdate(s => s.Tick());
        // Loading comes last, when the callbacks are registered, so that even an immediate result
        // reaches OnLoaded or OnLoadFailed.
        if (_loadAtEnter)
            ExecuteLoad();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        IsReady.onRequest -= OnRequestIsReady;
        // Mirrors the registration; a callback left behind would keep calling a handler that has
        // exited.
        UnregisterQuellnetCallbacks();
        _adOperator.Finish();
    }

    protected virtual bool GetIsReadyFromQuellnet() => _adOperator.GetIsReadyFromSDK();

    protected virtual void ExecuteLoad() => _adOperator.ExecuteLoad();

    /// <summary>
    /// Subclasses override this to gate requests. It is asked once per request, before anything is
    /// raised or stored.
    /// </summary>
    protected virtual bool CheckShouldShow() => true;

    protected virtual void RegisterQuellnetCallbacks()
    {
        Format.Loaded += OnLoaded;
        Format.LoadFailed += OnLoadFailed;
        Format.Clicked += OnClicked;
    }

    protected virtual void UnregisterQuellnetCallbacks()
    {
        Format.Loaded -= OnLoaded;
        Format.LoadFailed -= OnLoadFailed;
        Format.Clicked -= OnClicked;
    }

    protected virtual void OnRequestShowAd(AdRequestArgs args, Dictionary<string, object>? data) =>
        _adOperator.RequestShow(args, data);

    protected virtual void OnLoaded(string unit, AdInfo info)
    {
        // Set before the event is raised, so listeners that read the variable already find the ad
        // ready.
        _isReady.Value = true;
        LogDebug($"{_adDebugName} Ad Loaded - Ad Unit = {unit}");
        _loaded.Raise(EventArgs(unit, info));
    }

    protected virtual void OnLoadFailed(string unit, AdError error)
    {
        ShouldRetryLoading = true;
        LogDebug($"{_adDebugName} Ad Load Failed - Ad Unit = {unit} - Error Code = {error.Code}");
        _loadFailed.Raise(EventArgs(unit, default));
    }

    protected virtual void OnClicked(string adUnit, AdInfo info)
    {
        _clicked.Raise(EventArgs(adUnit, info));
        LogDebug($"On Clicked {_adDebugName} - Ad Unit = {adUnit}");
    }

    /// <summary>Requests the handler's own ad unit.</summary>
    protected void RequestShow(string placement, string tag) =>
        ExecuteRequestShowAd(new(false, AdUnit, placement, tag, null));

    /// <summary>Builds event arguments with the placement and tag of the latest accepted request.</summary>
    protected AdEventArgs EventArgs(string unit, AdInfo info, int errorCode = 0) =>
        new(unit, _latestRequestedAdPlacement, _latestRequestedAdTag, errorCode, info.Network);

    private void Tick()
    {
        // Overwrites the flag every frame with the service's answer, which also replaces what the
        // callbacks have set.
        if (_continuousReadyChecks)
            _isReady.Value = GetIsReadyFromQuellnet();
        // The order of the tests matters: the timer advances only while a retry is pending, so
        // idle time does not shorten the delay.
        if (!ShouldRetryLoading || !_loadRetryTimer.TickAndRestart())
            return;
        LogDebug("Retrying to Load " + _adDebugName);
        ExecuteLoad();
        ShouldRetryLoading = false;
    }

    /// <summary>
    /// Refreshes the value at the moment it is requested, so a reader can get a current answer even
    /// without the per-frame checks.
    /// </summary>
    private void OnRequestIsReady(IVariable<bool> isReady) => isReady.Value = GetIsReadyFromQuellnet();

    private void LogDebug(string text)
    {
        if (_showDebug)
            AdLog.Info(text);
    }
}
