/*
 * Installs the loot box's data set on its main, where the box's components fetch it.
 */
namespace Game;

public sealed class LootBoxManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<LootBoxDataSet> _lootBoxData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _lootBoxData.InstallField(main);
}
