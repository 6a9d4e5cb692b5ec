namespace Game;

public sealed class EscapingBossManifest : MBDataSetManifest
{
    [Serialized]
    private EscapingBossDataSet _escapingBossData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _escapingBossData);
}
