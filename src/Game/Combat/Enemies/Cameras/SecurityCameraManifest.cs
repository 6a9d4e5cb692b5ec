namespace Game;

public sealed class SecurityCameraManifest : MBDataSetManifest
{
    [Serialized]
    private SecurityCameraDataSet _securityCameraData = new();

    [Serialized]
    private AgentProximityHostileDetectionData _hostileDetectionData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _securityCameraData);
        InstallData(main, _hostileDetectionData);
    }
}
