namespace Game;

/// <summary>The arrow that hovers beside its user.</summary>
public sealed class SmartArrowAbilityUserDataSet : MBDataSet
{
    public IMainBehaviour? ArrowMain { get; set; }
}
