/*
 * Filters hostiles in steps: a sphere query, the collider's tag, its owner, the view angle and
 * last an obstacle ray. Those that pass are gathered in _seenNow, and HostileList and HostileSet
 * are then brought in line with it. The two must hold the same mains, since the set decides
 * whether the list gets a new entry. Between scans they keep the latest result, which target
 * selection reads.
 */
namespace Game;

/// <summary>Shows the view cone and, at an interval, lists the hostiles that are inside it and not hidden by an obstacle.</summary>
public sealed class AgentLineOfSightDetectionState : MonoStateComponent
{
    /// <summary>
    /// Shared by all instances, so its content is valid only within one scan. One query yields at
    /// most 100 colliders.
    /// </summary>
    private static readonly Collider[] Nearby = new Collider[100];

    /// <summary>The eye, where the obstacle ray starts.</summary>
    [Serialized]
    private VarField<TransformCVK, Transform> _lookRayPivot = new();

    /// <summary>Names the point, on a hostile's blackboard, where the obstacle ray ends.</summary>
    [Serialized]
    private TransformCVK _targetLookPivot;

    private readonly HashSet<IMainBehaviour> _seenNow = [];
    private AgentLineOfSightDetectionData _lineOfSightData;
    private double _previousEvaluationTime;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _lookRayPivot.Get(VariableBlackboard);
        _lineOfSightData = Main.GetDataSet<AgentLineOfSightDetectionData>();
        _previousEvaluationTime = Time.Now + _lineOfSightData.HostileDetectionInterval;
        // The cone only draws, so detection works without one. It gets its values once per entry,
        // while the scan reads the data afresh each time.
        if (_lineOfSightData.Detector is { } cone)
        {
            cone.ObstacleMask = _lineOfSightData.ObstacleLayerMask;
            cone.ViewAngle = _lineOfSightData.ViewAngle;
            cone.ViewRadius = _lineOfSightData.ViewRadius;
            cone.BeginIfNot();
        }
        this.OnUpdate(s => s.FOVDetection());
    }

    /// <summary>
    /// The lists are emptied because no scan would remove a hostile that leaves while the state is
    /// off.
    /// </summary>
    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _lineOfSightData.HostileList.Clear();
        _lineOfSightData.HostileSet.Clear();
        _lineOfSightData.Detector?.StopIfNot();
    }

    private void FOVDetection()
    {
        var sight = _lineOfSightData;
        if (Time.Now - _previousEvaluationTime < sight.HostileDetectionInterval)
            return;
        _previousEvaluationTime = Time.Now;
        var count = Physics.OverlapSphere(
            Main.MovementTransform.Position,
            sight.ViewRadius,
            Nearby,
            sight.HostileLayerMask
        );
        foreach (var collider in Nearby.AsSpan(0, count))
            if (VisibleOwner(collider) is { } hostile)
                Add(hostile);
        Array.Clear(Nearby, 0, count);
        // Runs backward because RemoveAt shifts the later entries. Hostiles still in view keep
        // their place in the list.
        for (var i = sight.HostileList.Count - 1; i >= 0; i--)
        {
            if (_seenNow.Contains(sight.HostileList[i]))
                continue;
            sight.HostileSet.Remove(sight.HostileList[i]);
            sight.HostileList.RemoveAt(i);
        }
        _seenNow.Clear();
    }

    private void Add(IMainBehaviour hostile)
    {
        _seenNow.Add(hostile);
        if (!_lineOfSightData.HostileSet.Add(hostile))
            return;
        _lineOfSightData.HostileList.Add(hostile);
        if (CanDebug)
            Log.Info($"Detected Hostile - {hostile}", this);
    }

    private IMainBehaviour? VisibleOwner(Collider collider)
    {
        if (!_lineOfSightData.HostileTagSet.Contains(collider.SceneObject.Tag))
            return null;
        var found = collider.GetFinalPointedColliderOwner(out var owner, out _);
        if (CanDebug)
            Log.Info($"{collider.Name} found = {found}", this);
        return found && IsInViewAngle(collider) && !IsHidden(owner!, collider) ? owner : null;
    }

    private bool IsInViewAngle(Collider collider)
    {
        var self = Main.MovementTransform;
        // Height is ignored. The limit is half the angle to either side: with a ViewAngle of 90, a
        // hostile 3 m ahead and 4 m to the side is at about 53 degrees and fails the limit of 45.
        var angle = MathUtil.Angle(self.Forward.WithY(0), (collider.Transform.Position - self.Position).WithY(0));
        var isInView = angle <= _lineOfSightData.ViewAngle / 2;
        if (CanDebug)
            Log.Info($"Fov Angle = {angle} - isInFOVAngle = {isInView}", this);
        return isInView;
    }

    private bool IsHidden(IMainBehaviour owner, Collider collider)
    {
        var eye = _lookRayPivot.Value.Position;
        // The ray ends at the hostile, so an obstacle behind it hides nothing. If the pivot isn't
        // found, the collider's center is used.
        var ray = (owner.FindPivot(_targetLookPivot)?.Position ?? collider.Bounds.Center) - eye;
        return Physics.Raycast(eye, ray, ray.Length(), _lineOfSightData.ObstacleLayerMask);
    }
}
