namespace Game;

/// <summary>The source and applier of a spawned main's hits; the spawner sets them before it begins.</summary>
public sealed class PhysicalHitInfoDataSet : MBDataSet
{
    public IMainBehaviour? SourceMain { get; set; }

    public IMainBehaviour? ApplierMain { get; set; }

    /// <summary>The source itself takes no hit.</summary>
    public bool IgnoreSourceMain { get; set; }
}
