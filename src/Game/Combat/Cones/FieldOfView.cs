namespace Game;

/// <summary>A view cone that tracks every target its rays hit, each frame.</summary>
public sealed class FieldOfView : RayFanCone, IFrameTick
{
    /// <summary>Engine tags of the colliders that count as targets.</summary>
    [Serialized, TagName]
    private List<string> _allowedColliderTags = ["Player"];

    public readonly HashSet<Transform> visibleTargetSet = [];
    public readonly List<IMainBehaviour> visibleMains = [];

    private readonly HashSet<Transform> _detectedThisFrame = [];

    public event Action<Transform>? onEnter;
    public event Action<Transform>? onExit;

    public HashSet<IMainBehaviour> VisibleMainSet { get; set; } = [];

    public void FrameTick()
    {
        _detectedThisFrame.Clear();
        foreach (var ray in CastObstacleRays())
            if (FindTarget(ray) is var (collider, target) && _allowedColliderTags.Contains(collider.SceneObject.Tag))
                See(target);
        for (var i = 0; i < visibleTargets.Count; i++)
            if (!_detectedThisFrame.Contains(visibleTargets[i]))
                Lose(visibleTargets[i--]);
        ProcessRaycastHits();
    }

    private void See(Transform target)
    {
        if (!_detectedThisFrame.Add(target) || !visibleTargetSet.Add(target))
            return;
        visibleTargets.Add(target);
        if (target.GetComponent<IMainBehaviour>() is { } main && VisibleMainSet.Add(main))
            visibleMains.Add(main);
        onEnter?.Invoke(target);
    }

    private void Lose(Transform target)
    {
        visibleTargetSet.Remove(target);
        visibleTargets.Remove(target);
        // A destroyed object no longer returns its components, so the main is found through the list.
        for (var i = visibleMains.Count - 1; i >= 0; i--)
        {
            if (visibleMains[i].Transform != target)
                continue;
            VisibleMainSet.Remove(visibleMains[i]);
            visibleMains.RemoveAt(i);
        }
        onExit?.Invoke(target);
    }
}
