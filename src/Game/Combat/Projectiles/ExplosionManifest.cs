namespace Game;

/// <summary>
/// Installs the data that an explosion needs to deal hits, as their source or on behalf of another main.
/// </summary>
public sealed class ExplosionManifest() : CombatantManifest(defaultPower: new())
{
    [Serialized]
    private PhysicalHitInfoDataSet _physicalHitInfoData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _physicalHitInfoData);
        base.OnInstallManifestData(main);
    }
}
