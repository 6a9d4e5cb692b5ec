namespace Game;

/// <summary>Installs the attributes of a main that takes and deals damage.</summary>
public abstract class CombatantManifest(OrdynNumericAttributeDataSet defaultPower) : MBDataSetManifest
{
    /// <summary>In points of damage.</summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _healthData = new();

    /// <summary>Multiplies the damage of its abilities.</summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _power = defaultPower;

    /// <summary>Multiplies the cooldown of its abilities.</summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _cooldownMultiplier = new(1, 1, 0);

    /// <summary>Multiplies the speed of its projectiles.</summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _projectileSpeedMultiplier = new(1, 1, 0);

    /// <summary>Multiplies how fast it turns to its target while it aims.</summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _aimingSpeedMultiplier = new(1, 1, 0);

    /// <summary>False where another manifest of the main installs it.</summary>
    protected virtual bool HasCooldownMultiplier => true;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallDictionaryDataElement(main, "Health", _healthData);
        InstallDictionaryDataElement(main, "Power", _power);
        if (HasCooldownMultiplier)
            InstallDictionaryDataElement(main, "CooldownMultiplier", _cooldownMultiplier);
        InstallDictionaryDataElement(main, "ProjectileSpeedMultiplier", _projectileSpeedMultiplier);
        InstallDictionaryDataElement(main, "AimingSpeedMultiplier", _aimingSpeedMultiplier);
    }
}
