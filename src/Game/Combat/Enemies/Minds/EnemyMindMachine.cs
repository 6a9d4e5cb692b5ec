namespace Game;

/// <summary>A mind that patrols until it has a target.</summary>
public abstract class EnemyMindMachine : MoldedStateMachineComponent
{
    /// <summary>No transition leaves a separate initial state, so this normally names the patrol too.</summary>
    [Serialized]
    private StateField _initialState = new();

    [Serialized]
    protected StateField _patrollingState = new();

    private AgentTargetingDataSet _targetingData = null!;

    protected override StateField InitialState => _initialState;

    protected bool HasTarget => _targetingData.CurrentTarget is not null;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
    }
}
