namespace Game;

/// <summary>Walks to where the target was last seen, or to the nearest reachable point.</summary>
public sealed class AgentMindSuspiciousState : PathMindState
{
    private const float ArrivalDistance = 1;

    private AgentTargetingDataSet _targetingData;
    private AgentConditionData _conditionData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _conditionData = Main.GetDataSet<AgentConditionData>();
        // Request a path immediately, so that reaching the end of the chase's path doesn't count as arriving.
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
