namespace Game;

/// <summary>Chases from its first target on, permanently.</summary>
public sealed class AgentStateMachineSuicideBomberMind : EnemyMindMachine
{
    [Serialized]
    private StateField _chasingState = new();

    protected override void OnRequireAddTransitions() =>
        AddCallbackTransition(
            _patrollingState,
            _chasingState,
            () => HasTarget && !Main.GetDataSet<OrdynLivingDataSet>().IsDead
        );
}
