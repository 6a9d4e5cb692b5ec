/*
 * Installs the vending machine's own data set before the data of the base manifest, and the
 * targeting data set after it.
 */
namespace Game;

public sealed class VendingMachineManifest : ArmedObjectManifest
{
    [Serialized]
    private VendingMachineDataSet _vendingMachineData = new();

    [Serialized]
    private AgentTargetingDataSet _targetingData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _vendingMachineData);
        base.OnInstallManifestData(main);
        InstallData(main, _targetingData);
    }
}
