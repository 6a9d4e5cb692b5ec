/*
 * Installs the hit and ball data, then whatever the base class installs, then input and targeting
 * data. The occupied state fetches the ball and input data, so it depends on both.
 */
namespace Game;

public sealed class BowlingBallManifest : ArmedObjectManifest
{
    [Serialized]
    private PhysicalHitInfoDataSet _physicalHitInfoData = new();

    [Serialized]
    private BowlingBallDataSet _bowlingBallData = new();

    [Serialized]
    private AgentPlayerInputData _inputData = new();

    [Serialized]
    private AgentTargetingDataSet _targetingData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _physicalHitInfoData);
        InstallData(main, _bowlingBallData);
        base.OnInstallManifestData(main);
        InstallData(main, _inputData);
        InstallData(main, _targetingData);
    }
}
