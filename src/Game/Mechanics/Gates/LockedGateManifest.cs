/*
 * Installs the two data sets that LockedGateCollisionAndRequirementCheck fetches on entry: the
 * gate's animator and keys, and the proximity detection data.
 */
namespace Game;

public sealed class LockedGateManifest : MBDataSetManifest
{
    [Serialized]
    private LockedGateDataSet _lockedGateData = new();

    [Serialized]
    private AgentProximityHostileDetectionData _hostileDetectionData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _lockedGateData);
        InstallData(main, _hostileDetectionData);
    }
}
