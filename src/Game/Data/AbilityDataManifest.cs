namespace Game;

/// <summary>Installs the general ability data; subclasses add their ability's own data set after it.</summary>
public class AbilityDataManifest : MBDataSetManifest
{
    [Serialized]
    private OrdynGeneralAbilityDataSet _generalData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _generalData);
}
