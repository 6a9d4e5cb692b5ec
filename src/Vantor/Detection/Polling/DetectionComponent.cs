/*
 * Between begin and stop, a callback on StaticUpdater.onUpdate lets the subclass refresh the
 * potential detections, then runs each one through the filters and moves it into or out of the
 * confirmed ones. Subclasses feed the potentials through SetPotentialDetected, TryLocalEnter and
 * TryLocalExit. An exit arises when a filter rejects a confirmed detection or when its object
 * leaves the potentials. Since handlers can stop the detector in the middle of a pass, loops that
 * raise events run over pooled copies, and the dictionaries change before the events.
 */
namespace Vantor;

/// <summary>
/// Polls its subclass for nearby colliders, filters them and raises enters and exits. Single events are raised for each
/// collider; master events for the first and last collider of an owner. Handlers may stop the detector.
/// </summary>
public abstract class DetectionComponent : Component
{
    [Serialized]
    private bool _beginOnStart;

    /// <summary>
    /// Groups colliders by owner, which is then their master. Otherwise every object is its own master.
    /// </summary>
    [Serialized]
    private bool _useMultiple;

    /// <summary>With <see cref="_detectOnlyMain"/>, grouped detection skips colliders that no main owns.</summary>
    [Serialized]
    private bool _detectMain;

    /// <summary>
    /// Ignored unless _detectMain is on as well.
    /// </summary>
    [Serialized]
    private bool _detectOnlyMain;

    [Serialized]
    private List<ContinuousDetectionFilter> _continuousDetectionFilters = [];

    /// <summary>Seconds between polls; 0 polls every frame.</summary>
    [Serialized]
    private float _waitPerUpdate;

    /// <summary>Stopping clears all detections.</summary>
    [Serialized]
    private bool _resetSetOnStop = true;

    /// <summary>Clearing the detections raises their exit events.</summary>
    [Serialized]
    private bool _resetByExitingEachItem = true;

    [Serialized]
    private bool _debugLogEnterExit;

    /// <summary>
    /// Keyed by the collider's object and holding rejected detections too, so that the filters
    /// judge them again at each poll.
    /// </summary>
    private readonly Dictionary<SceneObject, DetectionArgs> _potentialDetectedDictionary = [];
    private readonly Action _poll;
    private double _lastUpdateTime;

    protected DetectionComponent() => _poll = Poll;

    public event Action<DetectionArgs>? onSingleEnter;
    public event Action<DetectionArgs>? onSingleExit;
    public event Action<DetectionArgs>? onMasterEnter;
    public event Action<DetectionArgs>? onMasterExit;

    /// <summary>Never confirmed. A change takes effect at the next poll.</summary>
    public HashSet<SceneObject> IgnoredSceneObjects { get; } = [];

    public Dictionary<SceneObject, DetectionArgs> ConfirmedSingularDetected { get; } = [];

    /// <summary>
    /// Filled while grouping is on, keyed by master. An entry is removed with its last collider, so
    /// none stays empty.
    /// </summary>
    public Dictionary<SceneObject, MultipleDetection> ConfirmedMultipleDetected { get; } = [];

    public bool IsRunning { get; private set; }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_beginOnStart)
            BeginIfNot();
    }

    /// <summary>
    /// Stopping here takes the callback off the static updater, which would otherwise go on calling
    /// a destroyed component.
    /// </summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        StopIfNot();
    }

    public void BeginIfNot()
    {
        if (IsRunning)
            return;
        // The wait counts from here: with 0.5 seconds and a begin at 10.0, nothing is polled
        // before 10.5.
        _lastUpdateTime = Time.Now;
        OnBegin();
        StaticUpdater.onUpdate += _poll;
        IsRunning = true;
    }

    public void StopIfNot()
    {
        if (!IsRunning)
            return;
        // Cleared before any exit is raised, so a handler that calls StopIfNot again returns at
        // once and a running pass ends at its next check.
        IsRunning = false;
        StaticUpdater.onUpdate -= _poll;
        OnStop();
        // Without the reset, confirmed detections survive, and the next run raises no new enter
        // for those still in place.
        if (!_resetSetOnStop)
            return;
        // Emptying the potentials first makes every confirmed detection count as vanished below.
        _potentialDetectedDictionary.Clear();
        if (_resetByExitingEachItem)
            HandleNonExistentExits();
        ConfirmedSingularDetected.Clear();
        ConfirmedMultipleDetected.Clear();
    }

    protected virtual void OnBegin() { }

    protected virtual void OnStop() { }

    /// <summary>Updates the potential detections.</summary>
    protected virtual void OnRequirePotentialDetected() { }

    /// <summary>An object that is already a potential detection keeps its first arguments.</summary>
    protected void TryLocalEnter(DetectionArgs args) =>
        _potentialDetectedDictionary.TryAdd(args.OtherSceneObject, args);

    protected void TryLocalExit(DetectionArgs args)
    {
        if (_potentialDetectedDictionary.Remove(args.OtherSceneObject))
            HandleNonExistentExits();
    }

    /// <summary>Makes these colliders the potential detections, and removes the already known ones from the set.</summary>
    protected void SetPotentialDetected(HashSet<Collider> found)
    {
        // Gathered first, because TryLocalExit changes the dictionary and runs handlers that may
        // change it too.
        var vanished = VListPool<DetectionArgs>.Get();
        foreach (var args in _potentialDetectedDictionary.Values)
            if (!found.Remove(args.OtherCollider))
                vanished.Add(args);
        foreach (var args in vanished)
            TryLocalExit(args);
        VListPool<DetectionArgs>.Return(vanished);
        // An exit handler may have stopped the detector; adding now would refill potentials that
        // the stop has cleared.
        if (!IsRunning)
            return;
        // A known object has only one stored collider. If A vanishes while B on the same object is
        // still found, the object exits above and enters again here with B.
        foreach (var collider in found)
            if (Alive(collider))
                TryLocalEnter(DetectionArgs.Of(collider));
    }

    private void Poll()
    {
        if (!IsRunning || Time.Now - _lastUpdateTime < _waitPerUpdate)
            return;
        _lastUpdateTime = Time.Now;
        OnRequirePotentialDetected();
        ApplyFiltersAndConfirmDetected();
    }

    private void ApplyFiltersAndConfirmDetected()
    {
        var snapshot = VListPool<DetectionArgs>.Get();
        snapshot.AddRange(_potentialDetectedDictionary.Values);
        foreach (var args in snapshot)
        {
            // A filter or handler may have stopped the detector. Breaking instead of returning
            // still hands the list back to the pool.
            if (!IsRunning)
                break;
            // Confirmed detections are judged again too, so one that starts to fail exits here
            // though it is still a potential.
            var passes = Passes(args);
            if (passes && _useMultiple)
                HandleMultiEnter(args);
            else if (passes)
                HandleSingleEnter(args);
            else if (_useMultiple)
                HandleMultiExit(MasterOf(args), args);
            else
                HandleSingleExit(args.OtherSceneObject);
        }
        VListPool<DetectionArgs>.Return(snapshot);
    }

    /// <summary>
    /// Every filter must accept; with an empty list, anything not ignored passes.
    /// </summary>
    private bool Passes(DetectionArgs args)
    {
        if (IgnoredSceneObjects.Contains(args.OtherSceneObject))
            return false;
        foreach (var filter in _continuousDetectionFilters)
            if (!filter.Filter(this, args))
                return false;
        return true;
    }

    /// <summary>Reads stored arguments only, so that destroyed objects exit like any other.</summary>
    private void HandleNonExistentExits()
    {
        // Collected before raising, since the exits remove entries from the dictionaries read
        // here. The master is the key used at entry, not looked up again from the owner pointer.
        var exited = VListPool<(SceneObject Master, DetectionArgs Args)>.Get();
        foreach (var (master, args) in ConfirmedSingularDetected)
            if (!_potentialDetectedDictionary.ContainsKey(master))
                exited.Add((master, args));
        foreach (var (master, detection) in ConfirmedMultipleDetected)
        foreach (var args in detection.DetectionArgMap.Values)
            if (!_potentialDetectedDictionary.ContainsKey(args.OtherSceneObject))
                exited.Add((master, args));
        foreach (var (master, args) in exited)
            if (_useMultiple)
                HandleMultiExit(master, args);
            else
                HandleSingleExit(master);
        VListPool<(SceneObject, DetectionArgs)>.Return(exited);
    }

    private void HandleSingleEnter(DetectionArgs args)
    {
        // Fails for a detection confirmed by an earlier poll, so its enter is not raised again.
        if (!ConfirmedSingularDetected.TryAdd(args.OtherSceneObject, args))
            return;
        Raise(onSingleEnter, "SINGLE ENTER", args);
        // A single-enter handler that stopped the detector may have cleared the entry, and a
        // master enter must not follow its exit.
        if (ConfirmedSingularDetected.ContainsKey(args.OtherSceneObject))
            Raise(onMasterEnter, "MASTER ENTER", args);
    }

    private void HandleSingleExit(SceneObject key)
    {
        if (!ConfirmedSingularDetected.Remove(key, out var stored))
            return;
        Raise(onSingleExit, "SINGLE EXIT", stored);
        Raise(onMasterExit, "MASTER EXIT", stored);
    }

    private void HandleMultiEnter(DetectionArgs args)
    {
        if (_detectMain && _detectOnlyMain && !args.HasMain)
            return;
        var master = MasterOf(args);
        if (!ConfirmedMultipleDetected.TryGetValue(master, out var detection))
            ConfirmedMultipleDetected[master] = detection = new MultipleDetection();
        if (!detection.DetectionArgMap.TryAdd(args.OtherCollider, args))
            return;
        // Read before the event, as a handler may change the count.
        var isFirst = detection.DetectionArgMap.Count == 1;
        Raise(onSingleEnter, "SINGLE ENTER", args);
        if (isFirst && ConfirmedMultipleDetected.ContainsKey(master))
            Raise(onMasterEnter, "MASTER ENTER", args);
    }

    private void HandleMultiExit(SceneObject master, DetectionArgs args)
    {
        // Rejected colliders get here on each poll, so a missing master or collider is normal and
        // raises nothing.
        if (!ConfirmedMultipleDetected.TryGetValue(master, out var detection))
            return;
        if (!detection.DetectionArgMap.Remove(args.OtherCollider, out var stored))
            return;
        var isLast = detection.DetectionArgMap.Count == 0;
        if (isLast)
            ConfirmedMultipleDetected.Remove(master);
        Raise(onSingleExit, "SINGLE EXIT", args);
        if (isLast)
            Raise(onMasterExit, "MASTER EXIT", stored);
    }

    /// <summary>
    /// The owner need not be a main: an owner object on the pointer is enough to group its
    /// colliders.
    /// </summary>
    private static SceneObject MasterOf(DetectionArgs args) =>
        args.ColliderOwnerPointer?.OwnerSceneObject ?? args.OtherSceneObject;

    private void Raise(Action<DetectionArgs>? handlers, string kind, DetectionArgs args)
    {
        if (_debugLogEnterExit)
            Log.Info($"ON {kind} DETECTION - {Name} - {GetType().Name} - {args.OtherSceneObject}", this);
        handlers?.Invoke(args);
    }
}
