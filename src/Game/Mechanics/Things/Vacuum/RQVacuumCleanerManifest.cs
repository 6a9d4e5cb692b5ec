/*
 * Installs the suction settings and the bag's fill display on its main, so that states there can
 * fetch them on entering.
 */
namespace Game;

public sealed class RQVacuumCleanerManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<RQVacuumDataSet> _vacuumData = new();

    [Serialized]
    private VantDataSetInstaller<RQVacuumCleanerEffectDataSet> _effectData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _vacuumData.InstallField(main);
        _effectData.InstallField(main);
    }
}
