namespace Vantor;

/// <summary>Installs a character's body slots.</summary>
public class OrdynOccupiableSlotManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynOccupiableSlotDataSet> _dataSet;

    protected override void OnInstallManifestData(IMainBehaviour main) => _dataSet.InstallField(main);
}

/// <summary>Installs the slot requests of an occupier.</summary>
public class OrdynSlotOccupierManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynSlotOccupierDataSet> _dataSet;

    protected override void OnInstallManifestData(IMainBehaviour main) => _dataSet.InstallField(main);
}
