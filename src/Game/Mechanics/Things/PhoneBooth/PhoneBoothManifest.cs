namespace Game;

public sealed class PhoneBoothManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<PhoneBoothDataSet> _livingData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _livingData.InstallField(main);
}
