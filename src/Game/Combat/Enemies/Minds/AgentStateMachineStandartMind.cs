namespace Game;

/// <summary>Patrols, chases its target, searches where it lost it, and patrols again.</summary>
public sealed class AgentStateMachineStandartMind : EnemyMindMachine
{
    [Serialized]
    private StateField _chasingState = new();

    [Serialized]
    private StateField _suspiciousState = new();

    private AgentConditionData _agentConditionData;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_patrollingState, _chasingState, () => HasTarget);
        AddCallbackTransition(_chasingState, _suspiciousState, () => !HasTarget);
        AddCallbackTransition(_suspiciousState, _patrollingState, () => _agentConditionData.SuspiciousEnded);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
    }
}
