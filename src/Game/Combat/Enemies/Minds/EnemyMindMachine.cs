namespace Game;

/// <summary>A mind that patrols until it has a target.</summary>
public abstract class EnemyMindMachine : MoldedStateMachineComponent
{
    /// <summary>Normally the patrol state, because any other initial state would have no outgoing transition.</summary>
    [Serialized]
    private StateField _initialState = new();

    [Serialized]
    protected StateField _patrollingState = new();

    private AgentTargetingDataSet _targetingData;

    protected override StateField InitialState => _initialState;

    protected bool HasTarget => _targetingData.CurrentTarget is not null;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
    }
}
