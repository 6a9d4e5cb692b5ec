namespace Game;

/// <summary>The data of a projectile that is a main of its own.</summary>
public sealed class ProjectileDataSet : MBDataSet
{
    /// <summary>What it homes on; without one it flies straight.</summary>
    [Serialized]
    public Transform? TargetTransform;

    /// <summary>Meters per second.</summary>
    [Serialized]
    public float MoveSpeed;

    /// <summary>Ends the flight.</summary>
    [Serialized]
    public bool Hit;

    public IMainBehaviour? Owner { get; set; }

    public IMainBehaviour? Applier { get; set; }

    public IMainBehaviour? TargetMain { get; set; }
}
