namespace Vantor;

/// <summary>Installs a runner together with the list and the map that it records its mains in.</summary>
public sealed class OrdynDMRManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynDelegatedMainRunnerDataSet> _dmrData;

    [Serialized]
    private VantDataSetInstaller<OrdynListDataSet<IMainBehaviour>> _runningMainList;

    [Serialized]
    private VantDataSetInstaller<OrdynDictionaryDataSet<string, List<IMainBehaviour>>> _runningDictionary;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _runningMainList.InstallField(main);
        _runningDictionary.InstallField(main);
        _dmrData.InstallField(main);
    }
}
