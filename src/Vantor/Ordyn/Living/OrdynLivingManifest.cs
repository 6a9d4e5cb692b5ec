namespace Vantor;

/// <summary>Gives a main its life and the slots of its body.</summary>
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
