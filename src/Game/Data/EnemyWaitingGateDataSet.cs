namespace Game;

/// <summary>A gate that stays closed until the player has taken over certain enemies.</summary>
public sealed class EnemyWaitingGateDataSet : MBDataSet<EnemyWaitingGateDataSet>
{
    [Serialized]
    private Animator _animator;

    [Serialized]
    private List<MainBehaviour> _enemyMains = [];

    public Animator Animator => _animator;

    public List<MainBehaviour> EnemyMains => _enemyMains;

    /// <summary>The enemies that the gate is still waiting for.</summary>
    public List<MainBehaviour> WaitedMains { get; } = [];
}
