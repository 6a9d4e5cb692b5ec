namespace Game;

/// <summary>Whom the hits of a spawned main are to name. Whoever spawns it fills this in before it begins.</summary>
public sealed class PhysicalHitInfoDataSet : MBDataSet
{
    public IMainBehaviour? SourceMain { get; set; }

    public IMainBehaviour? ApplierMain { get; set; }

    /// <summary>The source itself is spared.</summary>
    public bool IgnoreSourceMain { get; set; }
}
