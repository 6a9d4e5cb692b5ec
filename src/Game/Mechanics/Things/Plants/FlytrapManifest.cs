/*
 * Installs on the plant's main the data sets that its states look up when they enter, such as the
 * flytrap, targeting and input data, so it has to run before them. The plant's own data and its
 * move speed go in before those of the base manifest, the rest after.
 */
namespace Game;

public sealed class FlytrapManifest : ArmedObjectManifest
{
    [Serialized]
    private FlytrapDataSet _flytrapData = new();

    [Serialized]
    private AgentTargetingDataSet _targetingData = new();

    [Serialized]
    private OrdynLivingDataSet _livingData = new();

    [Serialized]
    private AgentPlayerInputData _inputData = new();

    [Serialized]
    private GroundedMoveDataSet _groundedMoveData = new();

    [Serialized]
    private AgentProximityHostileDetectionData _proximityData = new();

    [Serialized]
    private HittableDataSet _hittableData = new();

    [Serialized]
    private OrdynDisableReceiverDataSet _disableReceiverData = new();

    /// <summary>
    /// Installed under the key "MoveSpeed", which tells it from other attributes of the same type,
    /// such as the "Health" that FlytrapAttackState reads.
    /// </summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _moveSpeed = new(0, 0, 0);

    protected override bool HasCooldownMultiplier => false;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _flytrapData);
        InstallDictionaryDataElement(main, "MoveSpeed", _moveSpeed);
        base.OnInstallManifestData(main);
        InstallData(main, _targetingData);
        InstallData(main, _livingData);
        InstallData(main, _inputData);
        InstallData(main, _groundedMoveData);
        InstallData(main, _proximityData);
        InstallData(main, _hittableData);
        InstallData(main, _disableReceiverData);
    }
}
