namespace Vantor;

/// <summary>Installs one data set.</summary>
public class OrdynGenericManifest<T> : MBDataSetManifest
    where T : MBDataSet
{
    [Serialized]
    private VantDataSetInstaller<T> _field;

    protected override void OnInstallManifestData(IMainBehaviour main) => _field.InstallField(main);
}

/// <summary>Installs several data sets of one type.</summary>
public class OrdynGenericListManifest<T> : MBDataSetManifest
    where T : MBDataSet
{
    /// <summary>Several of one type need different keys.</summary>
    [Serialized]
    private List<VantDataSetInstaller<T>> _attributeList = [];

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        foreach (var installer in _attributeList)
            installer.InstallField(main);
    }
}

/// <summary>Installs data sets of any types.</summary>
public sealed class GenericManifest : MBDataSetManifest
{
    [Serialized]
    private List<IManifestField> _fields = [];

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        foreach (var field in _fields)
            field.InstallField(main);
    }
}

/// <summary>Installs the manifests of another object.</summary>
public sealed class RedirectedManifest : MBDataSetManifest
{
    [Serialized]
    private SceneObject _manifestGO;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        foreach (var manifest in _manifestGO.GetComponents<MBDataSetManifest>())
            manifest.InstallManifestData(main);
    }
}
