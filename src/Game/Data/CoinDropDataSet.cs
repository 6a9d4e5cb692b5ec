namespace Game;

/// <summary>What an enemy leaves behind.</summary>
public sealed class CoinDropDataSet : MBDataSet
{
    [Serialized]
    public SceneObject? CoinPrefab;

    [Serialized]
    public int DropAmount;

    [Serialized]
    public bool DropCoin;
}
