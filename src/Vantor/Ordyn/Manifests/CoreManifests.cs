namespace Vantor;

/// <summary>Installs a main's usage and relation data.</summary>
public sealed class OrdynCoreManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<VantMainUsedMainDataSet> _mainUsedMainData;

    [Serialized]
    private VantDataSetInstaller<VantRelationDataSet> _relationData;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _mainUsedMainData.InstallField(main);
        _relationData.InstallField(main);
    }
}

public sealed class OrdynSceneObjectManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _value;

    protected override void OnInstallManifestData(IMainBehaviour main) => _value.InstallField(main);
}

/// <summary>The mind that steers a character, and the character that it steers.</summary>
public sealed class OrdynCoreCharacterControllerManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _mindObject;

    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _characterObject;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _mindObject.InstallField(main);
        _characterObject.InstallField(main);
    }
}

/// <summary>Installs the camera transform as a global data set.</summary>
public sealed class OrdynCameraManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<Transform>> _cameraTransform;

    protected override void OnInstallManifestData(IMainBehaviour main) => _cameraTransform.InstallField(null);
}
