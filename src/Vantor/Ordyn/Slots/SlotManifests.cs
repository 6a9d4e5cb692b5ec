namespace Vantor;

/// <summary>For characters.</summary>
public class OrdynOccupiableSlotManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynOccupiableSlotDataSet> _dataSet;

    protected override void OnInstallManifestData(IMainBehaviour main) => _dataSet.InstallField(main);
}

/// <summary>For what takes slots of a character.</summary>
public class OrdynSlotOccupierManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynSlotOccupierDataSet> _dataSet;

    protected override void OnInstallManifestData(IMainBehaviour main) => _dataSet.InstallField(main);
}
