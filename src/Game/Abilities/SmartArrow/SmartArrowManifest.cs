/*
 * Installs the arrow's SmartArrowDataSet on its main, where the arrow's states and state machine
 * look it up.
 */
namespace Game;

public sealed class SmartArrowManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<SmartArrowDataSet> _smartArrowData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _smartArrowData.InstallField(main);
}
