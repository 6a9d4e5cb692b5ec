namespace Game;

/// <summary>What an explosion needs to be the source of its own hits, or to deal them for another main.</summary>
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
