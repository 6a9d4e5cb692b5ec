namespace Game;

/// <summary>The coins that an enemy drops on death.</summary>
public sealed class CoinDropDataSet : MBDataSet
{
    [Serialized]
    public SceneObject? CoinPrefab;

    /// <summary>The number of coins.</summary>
    [Serialized]
    public int DropAmount;

    [Serialized]
    public bool DropCoin;
}
