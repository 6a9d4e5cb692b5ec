/*
 * Installs the two sets that picking up relies on: proximity data that reports objects in reach,
 * and the grabber's record of what it holds.
 */
namespace Game;

public sealed class ObjectGrabberAndThrowerManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynProximityDetectionDataSet> _grabObjectDetectionData = new();

    [Serialized]
    private ObjectGrabberDataSet _grabberData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _grabObjectDetectionData.InstallField(main);
        InstallData(main, _grabberData);
    }
}
