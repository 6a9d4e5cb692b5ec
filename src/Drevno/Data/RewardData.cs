namespace Drevno;

/// <summary>A reward that can be granted to the player.</summary>
public abstract class RewardData : DataAsset
{
    public abstract override string ToString();

    public abstract void Collect();
}
