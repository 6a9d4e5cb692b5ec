namespace Vantor;

/// <summary>
/// Converts repeated raycasts into start and stop events. A target is the root object that a collider with one of the
/// given engine tags points to; any collider is a surface.
/// </summary>
public sealed class RaycastDetector
{
    private const int BufferSize = 500;

    /// <summary>Used by <c>Raycast</c> when its caller gives no mask.</summary>
    [Serialized]
    public LayerMask RayMask;

    private bool _wasHittingAnySurface;

    public event Action<RaycastHit>? onStartHitAnyTarget;
    public event Action<Transform, RaycastHit>? onStartHitTarget;
    public event Action<Transform, RaycastHit>? onStopHitTarget;
    public event Action<RaycastHit>? onStopHitAnyTarget;

    /// <summary>Raised by every cast that hits.</summary>
    public event Action<RaycastHit>? onAnySurfaceHit;

    /// <summary>Raised by every cast that hits a target.</summary>
    public event Action<RaycastHit>? onAnyTargetHit;
    public event Action<RaycastHit>? onStartAnyHit;
    public event Action<RaycastHit>? onStopAllHit;

    public Transform? CurrentTarget { get; private set; }

    public bool IsHittingTarget => CurrentTarget is not null;

    /// <summary>The result of the last cast.</summary>
    public RaycastHit RaycastHit { get; private set; }

    public RaycastHit[] NonAllocHits => field ??= new RaycastHit[BufferSize];

    public bool Raycast(
        out RaycastHit hit,
        Vector3 origin,
        Vector3 direction,
        float maxLength,
        HashSet<string> tagSet,
        LayerMask? layerMask = null
    ) => Raycast(out hit, out _, origin, direction, maxLength, tagSet, layerMask);

    /// <summary>Casts to the closest collider and returns whether there was one.</summary>
    public bool Raycast(
        out RaycastHit hit,
        out RaycastExtraArgs extraArgs,
        Vector3 origin,
        Vector3 direction,
        float maxLength,
        HashSet<string> tagSet,
        LayerMask? layerMask = null
    )
    {
        var isHit = Physics.Raycast(origin, direction, out hit, maxLength, layerMask ?? RayMask);
        RaycastHit = hit;
        var (previous, target) = (CurrentTarget, isHit ? TargetOf(hit, tagSet) : null);
        extraArgs = new(
            EnteredTarget: target != previous ? target : null,
            ExitedTarget: target != previous ? previous : null,
            IsEnterAny: isHit && !_wasHittingAnySurface,
            IsExitAll: !isHit && _wasHittingAnySurface
        );
        TrackTarget(target, hit);
        if (isHit)
            onAnySurfaceHit?.Invoke(hit);
        TrackSurface(isHit, hit);
        return isHit;
    }

    /// <summary>
    /// Finds the nearest target, ignoring other colliders. In this mode only targets count as surfaces.
    /// </summary>
    public bool RaycastNonAllocFirstValid(
        out RaycastHit validHit,
        Vector3 origin,
        Vector3 direction,
        float maxLength,
        HashSet<string> tagSet,
        HashSet<Collider> ignoredColliders,
        LayerMask layerMask
    )
    {
        var count = Physics.RaycastAll(origin, direction, NonAllocHits, maxLength, layerMask);
        var isFound = EvaluateNonAllocValidFirstHit(out validHit, count, tagSet, ignoredColliders);
        RaycastHit = validHit;
        TrackSurface(isFound, validHit);
        return isFound;
    }

    /// <summary>Picks the first target in <see cref="NonAllocHits"/>. Without one, the hit is the last that was not ignored.</summary>
    public bool EvaluateNonAllocValidFirstHit(
        out RaycastHit validHit,
        int nonAllocHitCount,
        HashSet<string> tagSet,
        HashSet<Collider> ignoredColliders
    )
    {
        validHit = default;
        Transform? target = null;
        for (var i = 0; i < nonAllocHitCount && target is null; i++)
        {
            if (ignoredColliders.Contains(NonAllocHits[i].Collider!))
                continue;
            validHit = NonAllocHits[i];
            target = TargetOf(validHit, tagSet);
        }
        TrackTarget(target, validHit);
        if (target is not null)
            onAnySurfaceHit?.Invoke(validHit);
        return target is not null;
    }

    /// <summary>Clears the last cast without raising events.</summary>
    public void Reset() => (CurrentTarget, _wasHittingAnySurface) = (null, false);

    private static Transform? TargetOf(in RaycastHit hit, HashSet<string> tagSet) =>
        tagSet.Contains(hit.Collider!.SceneObject.Tag) ? hit.Collider.GetPointedRootTransform() : null;

    private void TrackTarget(Transform? target, in RaycastHit hit)
    {
        if (CurrentTarget is var previous && previous != target)
        {
            if (previous is not null)
                onStopHitTarget?.Invoke(previous, hit);
            CurrentTarget = target;
            if (previous is null)
                onStartHitAnyTarget?.Invoke(hit);
            if (target is null)
                onStopHitAnyTarget?.Invoke(hit);
            else
                onStartHitTarget?.Invoke(target, hit);
        }
        if (target is not null)
            onAnyTargetHit?.Invoke(hit);
    }

    private void TrackSurface(bool isHit, in RaycastHit hit)
    {
        if (isHit == _wasHittingAnySurface)
            return;
        _wasHittingAnySurface = isHit;
        (isHit ? onStartAnyHit : onStopAllHit)?.Invoke(hit);
    }
}
