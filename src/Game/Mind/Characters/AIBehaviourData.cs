namespace Game;

public sealed class AIBehaviourData : MBDataSet
{
    /// <summary>Runs after someone, or away from someone.</summary>
    public bool ChasingState { get; set; }
}
