namespace Game;

/// <summary>What an explosion needs to be the source of its own hits, or to deal them for another main.</summary>
public sealed class ExplosionManifest : MBDataSetManifest
{
    [Serialized]
    private PhysicalHitInfoDataSet _physicalHitInfoData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _healthData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _power = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _cooldownMultiplier = new(1, 1, 0);

    [Serialized]
    private OrdynNumericAttributeDataSet _projectileSpeedMultiplier = new(1, 1, 0);

    [Serialized]
    private OrdynNumericAttributeDataSet _aimingSpeedMultiplier = new(1, 1, 0);

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _physicalHitInfoData);
        InstallDictionaryDataElement(main, "Health", _healthData);
        InstallDictionaryDataElement(main, "Power", _power);
        InstallDictionaryDataElement(main, "CooldownMultiplier", _cooldownMultiplier);
        InstallDictionaryDataElement(main, "ProjectileSpeedMultiplier", _projectileSpeedMultiplier);
        InstallDictionaryDataElement(main, "AimingSpeedMultiplier", _aimingSpeedMultiplier);
    }
}
