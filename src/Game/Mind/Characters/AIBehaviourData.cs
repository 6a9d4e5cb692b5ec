namespace Game;

public sealed class AIBehaviourData : MBDataSet
{
    /// <summary>True while chasing or fleeing.</summary>
    public bool ChasingState { get; set; }
}
