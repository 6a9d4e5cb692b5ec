namespace Vantor;

/// <summary>Installs a main's living data and body slots.</summary>
public class OrdynLivingManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynLivingDataSet> _livingData;

    [Serialized]
    private VantDataSetInstaller<OrdynOccupiableSlotDataSet> _occupiableSlotData;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _livingData.InstallField(main);
        _livingData.BindField<ILivingDataSet>(main);
        _occupiableSlotData.InstallField(main);
    }
}
