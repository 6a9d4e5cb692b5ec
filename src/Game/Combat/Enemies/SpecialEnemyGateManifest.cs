/*
 * Installs the serialized waiting-gate data on a main, where its other components can fetch it.
 */
namespace Game;

public sealed class SpecialEnemyGateManifest : MBDataSetManifest
{
    [Serialized]
    private EnemyWaitingGateDataSet _enemyWaitingGateData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _enemyWaitingGateData);
}
