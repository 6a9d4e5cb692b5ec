/*
 * Gives a main the data sets for targeting, condition, move input, movement and proximity
 * detection, through installers configured on the object. RQOrdynMovementMind fetches the input
 * and movement sets when it enters, so this manifest has to be installed before that state runs.
 */
namespace Game;

/// <summary>Makes a level object a host that <see cref="RQOrdynMovementMind"/> can steer.</summary>
public sealed class RQBaseOccupiedObjectManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<AgentTargetableDataSet> _targetableData = new();

    [Serialized]
    private VantDataSetInstaller<AgentConditionData> _conditionData = new();

    [Serialized]
    private VantDataSetInstaller<OrdynMoveInputDataSet> _inputData = new();

    [Serialized]
    private VantDataSetInstaller<OrdynMovementDataSet> _movementData = new();

    [Serialized]
    private VantDataSetInstaller<OrdynProximityDetectionDataSet> _proximityData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _targetableData.InstallField(main);
        _conditionData.InstallField(main);
        _inputData.InstallField(main);
        _movementData.InstallField(main);
        _proximityData.InstallField(main);
    }
}
