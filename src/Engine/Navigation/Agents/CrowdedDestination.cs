namespace Engine;

/// <summary>Makes an agent wait when its destination is crowded, instead of circling and pushing forever.</summary>
public sealed class CrowdedDestination
{
    /// <summary>Seconds over which progress is averaged; long enough to walk around a ring of agents.</summary>
    private const float ProgressWindow = 1.5f;
    private const float StuckProgress = 0.25f;
    private const float WaitTime = 1.5f;

    [Serialized]
    public bool Enabled = true;

    /// <summary>The fraction of the ground around the destination that others must cover.</summary>
    [Serialized]
    public float DensityThreshold = 0.5f;

    /// <summary>When false, an agent that has arrived stays wherever the crowd pushes it.</summary>
    [Serialized]
    public bool ReturnAfterBeingPushedAway;

    private float _progress = 1;
    private float _wait;
    private bool _hasArrived;

    public bool IsWaiting => _wait > 0;

    /// <summary>Clears the state of the previous destination.</summary>
    public void OnDestinationChanged(bool reachedDestination) => (_wait, _hasArrived) = (0, reachedDestination);

    /// <summary>Starts a wait when the agent makes no progress and its destination is crowded.</summary>
    public void CheckDensity(AvoidanceController controller, Vector3 endOfPath, float seconds)
    {
        if (!Enabled)
            return;
        _wait -= seconds;
        _progress = MathUtil.Lerp(_progress, controller.Progress, seconds / ProgressWindow);
        if (_progress >= StuckProgress)
            return;
        _progress = 1;
        if (Avoidance.Density(controller, GroundPlane.ToPlane(endOfPath)) >= DensityThreshold)
            _wait = WaitTime;
    }

    /// <summary>Returns whether the agent should stop; a stopped one gives way to those still moving.</summary>
    public bool Update(AvoidanceController controller, bool reachedDestination, bool stop)
    {
        if (!Enabled)
            return stop;
        _hasArrived = reachedDestination || (_hasArrived && !ReturnAfterBeingPushedAway);
        stop |= _hasArrived || IsWaiting;
        (controller.PriorityMultiplier, controller.FlowFollowingStrength) = stop ? (0.5f, 1f) : (1f, 0f);
        return stop;
    }
}
