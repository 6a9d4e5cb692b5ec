namespace Drevno;

/// <summary>Something that the player can be given.</summary>
public abstract class RewardData : DataAsset
{
    public abstract override string ToString();

    public abstract void Collect();
}
