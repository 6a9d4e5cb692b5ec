namespace Vantor;

/// <summary>Installs the variables that hold a character's four locomotion templates.</summary>
public sealed class OrdynCharacterLocomotionManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _upperBodyAirborne;

    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _baseBodyAirborne;

    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _upperBodyGrounded;

    [Serialized]
    private VantDataSetInstaller<OrdynVariableDataSet<SceneObject>> _baseBodyGrounded;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _upperBodyAirborne.InstallField(main);
        _baseBodyAirborne.InstallField(main);
        _upperBodyGrounded.InstallField(main);
        _baseBodyGrounded.InstallField(main);
    }
}
