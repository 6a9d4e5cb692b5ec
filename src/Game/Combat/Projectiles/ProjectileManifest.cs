/*
 * Installs the projectile data that the flight state and the state machine fetch from the main.
 */
namespace Game;

public sealed class ProjectileManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<ProjectileDataSet> _projectileData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _projectileData.InstallField(main);
}
