/*
 * Casts a ray from the actor's movement transform on each update while the state is active, and
 * turns the target changes that its RaycastDetector reports into filtered enter and exit events.
 * OnActorEnter resolves the variables and then registers Cast. Cast passes a lost target to
 * TryExit and a new one to TryEnter, which ask the filter and, if it accepts, update the list
 * variable before they raise the event. OnActorExit empties the filter, the list and the detector
 * together, so that the next entry starts with no detections.
 */
namespace Vantor;

/// <summary>Casts a ray ahead of its actor every frame, and publishes the targets that pass its filter.</summary>
public sealed class RaycastDetectorState : EnterExitDetectorState
{
    [Serialized]
    private EnterExitEvaluator _rootFilter;

    /// <summary>Engine tags of the colliders that are targets.</summary>
    [Serialized]
    private StringListSet _detectableTags = new();

    [Serialized]
    private floatCVK? _maxRayLengthCVK;

    [Serialized]
    private float _defaultMaxRayLength;

    [Serialized]
    private RaycastHitCVK _raycastHitOutputCVK;

    [Serialized]
    private boolCVK? _isHittingTargetCVK;

    [Serialized]
    private boolCVK? _isHittingAnyCVK;

    /// <summary>Output: whether the last target that was hit passed the filter.</summary>
    [Serialized]
    private boolCVK? _isFilteredHitCVK;

    /// <summary>Output: the last target that passed the filter.</summary>
    [Serialized]
    private TransformCVK _currentTargetCVK;

    [Serialized]
    private IListSceneObjectCVK _detectedListCVK;

    [Serialized]
    private RaycastDetector _raycastDetector = new();

    /// <summary>On exit, clears the filter instead of evaluating an exit for each detected object.</summary>
    [Serialized]
    private bool _onExitResetInsteadOfBatchExit;

    /// <summary>
    /// Resolved by OnActorEnter, so null before the first entry. The nullable ones may stay null
    /// afterwards, and their output is then skipped.
    /// </summary>
    private IVariable<float>? _maxRayLength;
    private IVariable<bool>? _isHittingTarget;
    private IVariable<bool>? _isHittingAny;
    private IVariable<bool>? _isFilteredHit;
    private IVariable<RaycastHit> _raycastHitOutput;
    private IVariable<Transform> _currentTarget;
    private IVariable<IList<SceneObject>> _detectedList;

    public override event Action<EnterExitDetectedInfo>? onEnter;
    public override event Action<EnterExitDetectedInfo>? onExit;

    /// <summary>Always empty: this state publishes its detections in the list variable.</summary>
    public override List<EnterExitDetectedInfo> DetectedInfoList { get; } = [];

    /// <summary>The list variable's content; empty before the first entry.</summary>
    public IList<SceneObject> DetectedObjects => _detectedList?.Value ?? Array.Empty<SceneObject>();

    /// <summary>
    /// Read again for each cast, so a changed variable applies to the next one. The default
    /// replaces a missing variable, not a zero: a variable that holds 0 gives a length of 0.
    /// </summary>
    public float MaxRayLength => _maxRayLength?.Value ?? _defaultMaxRayLength;

    public bool IsHittingTarget
    {
        set => _isHittingTarget?.Value = value;
    }

    public bool IsHittingAny
    {
        set => _isHittingAny?.Value = value;
    }

    /// <summary>
    /// Keeps its own copy, so it can be read even without a variable. Losing a target does not
    /// change it; only the next entered target or the state's exit does.
    /// </summary>
    public bool IsFilteredHit
    {
        get;
        set
        {
            field = value;
            _isFilteredHit?.Value = value;
        }
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = VariableBlackboard!;
        _isHittingTarget = Optional(_isHittingTargetCVK);
        _isHittingAny = Optional(_isHittingAnyCVK);
        _isFilteredHit = Optional(_isFilteredHitCVK);
        _maxRayLength = _maxRayLengthCVK?.Get(blackboard);
        _detectedList = _detectedListCVK.Get(blackboard)!;
        _currentTarget = _currentTargetCVK.Get(blackboard)!;
        _raycastHitOutput = _raycastHitOutputCVK.Get(blackboard)!;
        _rootFilter.PrepareBlackboardUsage(blackboard);
        this.OnUpdate(s => s.Cast());
    }

    /// <summary>
    /// Raises no onExit for the objects still detected; only the filter is told about them.
    /// </summary>
    protected override void OnActorExit()
    {
        base.OnActorExit();
        if (_onExitResetInsteadOfBatchExit)
            _rootFilter.ClearAll();
        else
            foreach (var detected in _detectedList.Value)
                _rootFilter.EvaluateExit(EnterExitDetectedInfo.Of(detected));
        // Cleared only now because the loop above still reads the list.
        _detectedList.Value.Clear();
        _currentTarget.Value = null!;
        // Forgets the current target, so a target still in front of the actor counts as entered
        // again on the first cast after re-entry.
        _raycastDetector.Reset();
        IsHittingAny = IsFilteredHit = IsHittingTarget = false;
    }

    /// <summary>
    /// Gives null both for an unassigned key and for a key that the blackboard does not have.
    /// </summary>
    private IVariable<bool>? Optional(boolCVK? key) =>
        key is not null && key.TryGet(VariableBlackboard!, out var variable) ? variable : null;

    /// <summary>
    /// Exits come before enters. If the ray moves from A to B within one cast, both are set in the
    /// change: A is tried first, and B only if the filter accepts A's exit.
    /// </summary>
    private void Cast()
    {
        var origin = Actor.MovementTransform;
        IsHittingAny = _raycastDetector.Raycast(
            out var hit,
            out var change,
            origin.Position,
            origin.Forward,
            MaxRayLength,
            _detectableTags.Set
        );
        // Tells whether any tagged target is hit, before filtering; IsFilteredHit holds the
        // filter's answer.
        IsHittingTarget = _raycastDetector.IsHittingTarget;
        var isFree = change.ExitedTarget is not { } exited || TryExit(exited);
        // An exit handler may have exited this state.
        if (isFree && IsRunning && change.EnteredTarget is { } entered)
            TryEnter(entered);
        // Written on each cast, misses included, but after the events, so their handlers still
        // read the previous cast's hit from this variable.
        _raycastHitOutput.Value = hit;
    }

    /// <summary>
    /// A refused exit leaves the object in the list and raises nothing. An accepted one leaves the
    /// list before the event, so handlers see it without the object.
    /// </summary>
    private bool TryExit(Transform target)
    {
        var info = EnterExitDetectedInfo.Of(target.SceneObject);
        if (!_rootFilter.EvaluateExit(info))
            return false;
        _detectedList.Value.Remove(info.Detected);
        onExit?.Invoke(info);
        return true;
    }

    /// <summary>
    /// Stores the filter's answer even when it refuses, but the target, the list and the event
    /// follow only on acceptance.
    /// </summary>
    private void TryEnter(Transform target)
    {
        var info = EnterExitDetectedInfo.Of(target.SceneObject);
        IsFilteredHit = _rootFilter.EvaluateEnter(info);
        if (!IsFilteredHit)
            return;
        _currentTarget.Value = target;
        _detectedList.Value.Add(info.Detected);
        onEnter?.Invoke(info);
    }
}
