/*
 * Installs the tube machine's data on its main, where its states fetch it.
 */
namespace Game;

public sealed class LabTubeManifest : MBDataSetManifest
{
    [Serialized]
    private LabTubeDataSet _labTubeData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _labTubeData);
}
