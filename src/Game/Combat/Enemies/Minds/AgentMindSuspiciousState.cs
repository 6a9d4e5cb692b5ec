namespace Game;

/// <summary>Walks to where the target was last seen, or as near to it as a path leads.</summary>
public sealed class AgentMindSuspiciousState : PathMindState
{
    private const float ArrivalDistance = 1;

    private AgentTargetingDataSet _targetingData = null!;
    private AgentConditionData _conditionData = null!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _conditionData = Main.GetDataSet<AgentConditionData>();
        // Requested at once, so that the end of the chase's last path does not count as the end of this one.
        Agent.destination = _targetingData.TargetLastSeenPosition;
        Agent.SearchPath();
    }

    protected override void Steer()
    {
        var lastSeen = Agent.destination = _targetingData.TargetLastSeenPosition;
        var isAtPathEnd = !Agent.pathPending && (Agent.reachedEndOfPath || !Agent.hasPath);
        if (isAtPathEnd || Vector3.Distance(Main.MovementTransform.Position, lastSeen) <= ArrivalDistance)
            _conditionData.SuspiciousEnded = true;
    }
}
