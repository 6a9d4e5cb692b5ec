/*
 * Samples the path of a moving volume as a list of poses and queries them all again in every pass.
 * UpdateHitFrameMovement adds the poses; UpdateHitFrameDetection then calls Overlap for each one
 * and sends the colliders through two filters into the hit dictionaries and the events. Poses and
 * hits carry over from pass to pass until Reset, while CheckoutHitFramesEnd drops only the poses.
 * Initialize has to run before the first pass, because it creates the hit maps that the pass
 * indexes.
 */
namespace Vantor;

/// <summary>The sampling and bookkeeping of a sweep; subclasses supply the shape.</summary>
public abstract class BaseFrameHitDetection : IFrameHitDetection
{
    /// <summary>Clear all poses and hits after every pass.</summary>
    [Serialized]
    public bool EveryCheckIsUnique;

    /// <summary>Report a collider at most once between resets.</summary>
    [Serialized]
    public bool MustBeUniqueCollidersAll = true;

    /// <summary>Report a collider at most once per pose and pass.</summary>
    [Serialized]
    public bool MustBeUniqueCollidersPerBox = true;

    /// <summary>Poses beyond this count share the first pose's hit map.</summary>
    [Serialized]
    public int MaxDetectorHits = 20;

    /// <summary>Path length between two sampled poses.</summary>
    [Serialized]
    public AssetRelationVariableField<floatCVK, float> PerDetectionDistance = new();

    [Serialized]
    public AssetRelationVariableField<LayerMaskCVK, LayerMask> LayerMask = new();

    [Serialized]
    public bool DoTagChecks;

    [Serialized]
    public bool DoIgnoreChecks;

    /// <summary>Skip the attacker's own colliders.</summary>
    [Serialized]
    public bool DoOwnerChecks;

    /// <summary>
    /// Compared with the tag of the collider's own object, and only while DoTagChecks is on.
    /// </summary>
    [Serialized, TagName]
    public string RequiredTag = "";

    /// <summary>Leads from the relation object to the attacker.</summary>
    [Serialized]
    public ExactRelationStackDefinitionSetup OwnerRelation;

    /// <summary>
    /// Reused for every pose, so a query overwrites the previous one's results. Its length caps
    /// what one pose can report at 500 colliders.
    /// </summary>
    private readonly Collider[] _results = new Collider[500];
    private readonly List<DetectionTransform> _detectionTransforms = [];
    private readonly HashSet<Collider> _ignoredColliders = [];
    private readonly Dictionary<Collider, DetectionEventArg> _uniqueHits = [];
    private readonly Dictionary<Transform, Collider> _uniqueRoots = [];
    private readonly Dictionary<Collider, Transform> _colliderToUniqueRoots = [];
    private Dictionary<Collider, HitFrameInfo>[] _perDetectorHits = [];
    private IMainBehaviour? _owner;
    private Vector3 _previousPosition;
    private Vector3 _currentPosition;
    /// <summary>
    /// Path length since the last sampled pose, not since the start of the sweep.
    /// </summary>
    private float _distanceTravelled;

    public event Action<DetectionEventArg>? onUniqueMainHit;
    public event Action<DetectionEventArg>? onMainHit;

    public IReadOnlyDictionary<Collider, DetectionEventArg> UniqueHits => _uniqueHits;

    public IReadOnlyDictionary<Transform, Collider> UniqueRoots => _uniqueRoots;

    public IReadOnlyDictionary<Collider, Transform> ColliderToUniqueRoots => _colliderToUniqueRoots;

    public IReadOnlySet<Collider> IgnoredColliders => _ignoredColliders;

    public void Initialize()
    {
        // At least one map must exist because surplus poses fall back to index 0, so a setting of
        // 0 or less still gives one. Later changes to MaxDetectorHits have no effect until this
        // runs again.
        _perDetectorHits = new Dictionary<Collider, HitFrameInfo>[Math.Max(MaxDetectorHits, 1)];
        for (var i = 0; i < _perDetectorHits.Length; i++)
            _perDetectorHits[i] = [];
    }

    public void UpdateIgnoredColliders(IEnumerable<Collider> colliders)
    {
        // The colliders are copied, so later changes to the source need another call. Don't pass
        // IgnoredColliders itself: it is this same set and would be emptied before it is read.
        _ignoredColliders.Clear();
        _ignoredColliders.UnionWith(colliders);
    }

    public virtual void UpdateParameters(IVariableBlackboard? bb, IRelationObject? relationObject)
    {
        _owner = OwnerRelation.GetRelation(relationObject)?.OwnerMain;
        PerDetectionDistance.Get(bb, relationObject);
        LayerMask.Get(bb, relationObject);
    }

    public virtual void UpdateHitFrameMovement(Vector3 position, Quaternion rotation, Vector3 deltaMove)
    {
        _currentPosition = position;
        _distanceTravelled += deltaMove.Length();
        // The first pose is taken at any distance. With a spacing of 0.5, moves of 0.3 and 0.3 add
        // a pose at the second move (0.6), and the extra 0.1 is not carried over.
        if (_detectionTransforms.Count > 0 && _distanceTravelled <= PerDetectionDistance.Value)
            return;
        _distanceTravelled = 0;
        _detectionTransforms.Add(new(position, rotation));
    }

    public virtual void CheckoutHitFramesEnd() => _detectionTransforms.Clear();

    public void UpdateHitFrameDetection()
    {
        // Count is read again on each turn, so a hit handler that ends the sweep and clears the
        // poses also ends this loop. The colliders already found for the current pose are still
        // handled.
        for (var i = 0; i < _detectionTransforms.Count; i++)
        {
            var pose = _detectionTransforms[i];
            var count = Overlap(pose, _results);
            HandleDetectionTransformHitStart(i, out var perHitIndex);
            foreach (var collider in _results.AsSpan(0, count))
                HandlePerCollisionHit(perHitIndex, collider, pose);
        }
        // Moved up only after all queries, since each hit takes its direction from the difference
        // between the two positions.
        _previousPosition = _currentPosition;
        HandleAfterIteration();
    }

    /// <summary>
    /// Forgets the sweep but keeps the ignored colliders, the attacker and the resolved settings.
    /// </summary>
    public virtual void Reset()
    {
        _distanceTravelled = 0;
        _detectionTransforms.Clear();
        _uniqueHits.Clear();
        _uniqueRoots.Clear();
        _colliderToUniqueRoots.Clear();
        foreach (var hits in _perDetectorHits)
            hits.Clear();
        _previousPosition = _currentPosition = Vector3.Zero;
    }

    /// <summary>Fills the buffer with the colliders inside the shape at that pose and returns their count.</summary>
    protected abstract int Overlap(DetectionTransform pose, Span<Collider> results);

    protected virtual void HandleDetectionTransformHitStart(int index, out int perHitIndex)
    {
        // With 20 maps, poses 0 to 19 have their own and pose 20 uses map 0 again, which is
        // cleared first.
        perHitIndex = index < _perDetectorHits.Length ? index : 0;
        _perDetectorHits[perHitIndex].Clear();
    }

    protected virtual void HandleAfterIteration()
    {
        if (EveryCheckIsUnique)
            Reset();
    }

    protected virtual void HandlePerCollisionHit(int perHitIndex, Collider current, DetectionTransform pose)
    {
        if (!EvaluateColliderBeforeGetComponent(perHitIndex, current))
            return;
        current.GetPointedColliderOwner(out var owner, out var root);
        if (!EvaluateHitCollider(current, owner))
            return;
        var direction = MathUtil.Normalized(_currentPosition - _previousPosition);
        var frame = new HitFrameInfo(null, Vector3.Zero, current.ClosestPoint(pose.position), direction);
        var hit = new DetectionEventArg(owner, current, pose, root, frame);
        _perDetectorHits[perHitIndex].TryAdd(current, frame);
        // Both dictionaries gain and lose their keys together, so Add can't meet a duplicate here.
        if (_uniqueHits.TryAdd(current, hit))
            _colliderToUniqueRoots.Add(current, root);
        onMainHit?.Invoke(hit);
        // A root with three accepted colliders raises onMainHit for each of them but this event
        // only for the first.
        if (_uniqueRoots.TryAdd(root, current))
            onUniqueMainHit?.Invoke(hit);
    }

    /// <summary>
    /// Holds the checks that need no owner, so rejected colliders are spared the owner lookup.
    /// </summary>
    protected virtual bool EvaluateColliderBeforeGetComponent(int perHitIndex, Collider collider) =>
        !(DoTagChecks && collider.SceneObject.Tag != RequiredTag)
        && !(MustBeUniqueCollidersAll && _uniqueHits.ContainsKey(collider))
        && !(MustBeUniqueCollidersPerBox && _perDetectorHits[perHitIndex].ContainsKey(collider))
        && !(DoIgnoreChecks && _ignoredColliders.Contains(collider));

    /// <summary>
    /// Colliders without an owner pass, and if no attacker was resolved, every collider does.
    /// </summary>
    protected virtual bool EvaluateHitCollider(Collider collider, IMainBehaviour? colliderOwner) =>
        !DoOwnerChecks || colliderOwner is null || colliderOwner != _owner;
}
