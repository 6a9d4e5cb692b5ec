/*
 * Gives a main the data that the host states fetch from it without making it a combatant:
 * HostObjectState reads occupation and targeting, and HostObjectSteeringState reads the stick
 * input.
 */
namespace Game;

/// <summary>The minimum data that a level object needs to be a host, and to be driven.</summary>
public sealed class OccupiableObjectManifest : MBDataSetManifest
{
    [Serialized]
    private AgentConditionData _agentConditionData = new();

    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    [Serialized]
    private OrdynMovementDataSet _movementData = new();

    [Serialized]
    private AgentPlayerInputData _inputData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _moveSpeed = new(0, 0, 0);

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _agentConditionData);
        InstallData(main, _targetableData);
        InstallData(main, _movementData);
        InstallData(main, _inputData);
        // Stored under a string key, since numeric attributes share one type and are told apart by
        // ID, as in HostObjectState's health lookup.
        InstallDictionaryDataElement(main, "MoveSpeed", _moveSpeed);
    }
}
