namespace Game;

/// <summary>Installs a character's data sets under the ids that the game looks them up by.</summary>
public sealed class AgentManifest() : CombatantManifest(defaultPower: new())
{
    [Serialized]
    private AIBehaviourData _aiBehaviourData = new();

    [Serialized]
    private OrdynMovementDataSet _movementData = new();

    [Serialized]
    private HittableDataSet _hittableData = new();

    [Serialized]
    private OrdynLivingDataSet _livingData = new();

    [Serialized]
    private AgentPlayerInputData _agentPlayerInputData = new();

    [Serialized]
    private AgentConditionData _agentConditionData = new();

    [Serialized]
    private CharacterDataSet _agentReferenceData = new();

    [Serialized]
    private AgentShootingData _agentShootingData = new();

    [Serialized]
    private AgentTargetingDataSet _agentTargetingData = new();

    [Serialized]
    private AIAgentDataSet _agentAIData = new();

    [Serialized]
    private GroundedMoveDataSet _agentGroundedMoveData = new();

    [Serialized]
    private AgentLineOfSightDetectionData _lineOfSightDetectionData = new();

    [Serialized]
    private AgentProximityHostileDetectionData _proximityDetectionData = new();

    [Serialized]
    private TentacleAbilityUserDataSet _tentacleAbilityData = new();

    [Serialized]
    private SmartArrowAbilityUserDataSet _smartArrowData = new();

    [Serialized]
    private OrdynDisableReceiverDataSet _disableReceiverData = new();

    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    [Serialized]
    private CoinDropDataSet _coinDropData = new();

    [Serialized]
    private AbilityUsageDataSet _abilityUsageData = new();

    [Serialized]
    private AbilityUsageDataSet _upperBodyAbilityUsage = new();

    [Serialized]
    private AbilityTypeDataSet _interactionAbilityData = new();

    [Serialized]
    private AbilityTypeDataSet _skillAbilityData = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _turnSpeed = new();

    [Serialized]
    private OrdynNumericAttributeDataSet _moveSpeed = new();

    [Serialized]
    private AgentLocomotionStyleUsageData _groundedStyleData = new();

    [Serialized]
    private AgentLocomotionStyleUsageData _interactionStyleData = new();

    /// <summary>The abilities of the character that a component belongs to; without one, those of every person.</summary>
    public static AbilityTypeDataSet AbilitiesOf(Component component) =>
        (
            component.GetComponentInParent<AgentManifest>(includeInactive: true)
            ?? Resources.Load<AgentManifest>("Characters/Arsenal")!
        )._skillAbilityData;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _aiBehaviourData);
        InstallData(main, _movementData);
        InstallData(main, _hittableData);
        InstallData(main, _livingData);
        InstallData(main, _agentPlayerInputData);
        InstallData(main, _agentConditionData);
        InstallData(main, _agentReferenceData);
        BindData<CharacterDataSet, OrdynAnimatedCharacterDataSet>(main, _agentReferenceData);
        BindData<CharacterDataSet, IClipsterDataSet>(main, _agentReferenceData);
        BindData<CharacterDataSet, IOrdynAnimPivotOffsetDataSet>(main, _agentReferenceData);
        InstallData(main, _agentShootingData);
        InstallData(main, _agentTargetingData);
        InstallData(main, _agentAIData);
        InstallData(main, _agentGroundedMoveData);
        InstallData(main, _lineOfSightDetectionData);
        InstallData(main, _proximityDetectionData);
        InstallData(main, _tentacleAbilityData);
        InstallData(main, _smartArrowData);
        InstallData(main, _disableReceiverData);
        InstallData(main, _targetableData);
        InstallData(main, _coinDropData);
        InstallDictionaryDataElement(main, "BaseBody", _abilityUsageData);
        InstallDictionaryDataElement(main, "UpperBody", _upperBodyAbilityUsage);
        InstallDictionaryDataElement(main, "Interaction", _interactionAbilityData);
        InstallDictionaryDataElement(main, "Skill", _skillAbilityData);
        base.OnInstallManifestData(main);
        InstallDictionaryDataElement(main, "TurnSpeed", _turnSpeed);
        InstallDictionaryDataElement(main, "MoveSpeed", _moveSpeed);
        InstallDictionaryDataElement(main, "LocomotionStyle", _groundedStyleData);
        InstallDictionaryDataElement(main, "InteractionStyle", _interactionStyleData);
    }
}
