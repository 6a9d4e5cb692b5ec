/*
 * Installs the grab data first and the movement data second on the main that it is handed.
 */
namespace Game;

public sealed class RQGrabObjectManifest : MBDataSetManifest
{
    [Serialized]
    private GrabObjectDataSet _grabObjectData = new();

    [Serialized]
    private OrdynMovementDataSet _movementData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _grabObjectData);
        InstallData(main, _movementData);
    }
}
