/*
 * Adds occupation, targeting and movement data to whatever the combatant base installs, so that
 * states such as HostObjectState can fetch them from the main. An override in a derived manifest
 * must call base, or these sets are missing.
 */
namespace Game;

/// <summary>Base of the manifests of host objects that take and deal damage.</summary>
public abstract class ArmedObjectManifest() : CombatantManifest(defaultPower: new(1, 1, 0))
{
    [Serialized]
    private AgentConditionData _agentConditionData = new();

    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    [Serialized]
    private OrdynMovementDataSet _movementData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _agentConditionData);
        InstallData(main, _targetableData);
        InstallData(main, _movementData);
        base.OnInstallManifestData(main);
    }
}
