namespace Game;

/// <summary>Base of the manifests of host objects that take and deal damage.</summary>
public abstract class ArmedObjectManifest : MBDataSetManifest
{
    [Serialized]
    private AgentConditionData _agentConditionData = new();

    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    [Serialized]
    private OrdynMovementDataSet _movementData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _healthData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _power = new(1, 1, 0);

    [Serialized]
    private OrdynNumericAttributeDataSet _cooldownMultiplier = new(1, 1, 0);

    [Serialized]
    private OrdynNumericAttributeDataSet _projectileSpeedMultiplier = new(1, 1, 0);

    [Serialized]
    private OrdynNumericAttributeDataSet _aimingSpeedMultiplier = new(1, 1, 0);

    /// <summary>False where another manifest of the main installs it.</summary>
    protected virtual bool HasCooldownMultiplier => true;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _agentConditionData);
        InstallData(main, _targetableData);
        InstallData(main, _movementData);
        InstallDictionaryDataElement(main, "Health", _healthData);
        InstallDictionaryDataElement(main, "Power", _power);
        if (HasCooldownMultiplier)
            InstallDictionaryDataElement(main, "CooldownMultiplier", _cooldownMultiplier);
        InstallDictionaryDataElement(main, "ProjectileSpeedMultiplier", _projectileSpeedMultiplier);
        InstallDictionaryDataElement(main, "AimingSpeedMultiplier", _aimingSpeedMultiplier);
    }
}
