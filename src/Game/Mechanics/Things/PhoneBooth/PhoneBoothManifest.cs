namespace Game;

public sealed class PhoneBoothManifest : MBDataSetManifest
{
    /// <summary>The booth's own data, despite the name.</summary>
    [Serialized]
    private VantDataSetInstaller<PhoneBoothDataSet> _livingData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _livingData.InstallField(main);
}
