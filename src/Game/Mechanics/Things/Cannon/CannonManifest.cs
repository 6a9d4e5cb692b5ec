/*
 * Installs the cannon data before the base class installs its own on the main.
 */
namespace Game;

public sealed class CannonManifest : ArmedObjectManifest
{
    [Serialized]
    private CannonDataSet _cannonData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _cannonData);
        base.OnInstallManifestData(main);
    }
}
