namespace Game;

/// <summary>A level's multipliers for the base attributes of its normal enemies.</summary>
public sealed class RQLevelDifficultyDataSet : MBDataSet<RQLevelDifficultyDataSet>
{
    /// <summary>This and the other rates multiply the enemies' attributes.</summary>
    [Serialized]
    private float _cooldownRate = 1;

    [Serialized]
    private float _powerRate = 1;

    [Serialized]
    private float _projectileSpeedRate = 1;

    [Serialized]
    private float _aimingSpeedRate = 1;

    [Serialized]
    private float _healthRate = 1;

    public float CooldownRate => _cooldownRate;

    public float PowerRate => _powerRate;

    public float ProjectileSpeedRate => _projectileSpeedRate;

    public float AimingSpeedRate => _aimingSpeedRate;

    public float HealthRate => _healthRate;
}

public sealed class RQLevelDifficultyHandlerManifest : MBDataSetManifest
{
    [Serialized]
    private RQLevelDifficultyDataSet _levelDifficultyData = new();

    /// <summary>Rates shared with other levels, used in place of the level's own.</summary>
    [Serialized]
    private DifficultyBand? _band;

    // An installed data set remembers its main, so the band's own would keep the level in memory.
    protected override void OnInstallManifestData(IMainBehaviour main) =>
        InstallData(main, _band is null ? _levelDifficultyData : Copier.CopyValue(_band.Rates));
}
