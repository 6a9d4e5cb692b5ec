namespace Game;

/// <summary>Flees from its first target on, permanently.</summary>
public sealed class AgentStateMachineChickenMind : EnemyMindMachine
{
    [Serialized]
    private StateField _escapingState = new();

    protected override void OnRequireAddTransitions() =>
        AddCallbackTransition(_patrollingState, _escapingState, () => HasTarget);
}
