namespace Game;

/// <summary>Installs a character's data sets under the ids that the game looks them up by.</summary>
public sealed class AgentManifest() : CombatantManifest(defaultPower: new())
{
    /// <summary>Whether it is chasing or fleeing. Has no authored fields.</summary>
    [Serialized]
    private AIBehaviourData _aiBehaviourData = new();

    /// <summary>Its transform and body, and where it wants to move.</summary>
    [Serialized]
    private OrdynMovementDataSet _movementData = new();

    /// <summary>The last attack on it. Has no authored fields.</summary>
    [Serialized]
    private HittableDataSet _hittableData = new();

    /// <summary>When it dies, how, and the channel that reports it.</summary>
    [Serialized]
    private OrdynLivingDataSet _livingData = new();

    /// <summary>The stick's input while it is the player's host.</summary>
    [Serialized]
    private AgentPlayerInputData _agentPlayerInputData = new();

    /// <summary>Whether it is occupied or an ally, as tags.</summary>
    [Serialized]
    private AgentConditionData _agentConditionData = new();

    /// <summary>Its visible body and its collider.</summary>
    [Serialized]
    private CharacterDataSet _agentReferenceData = new();

    /// <summary>The muzzle for its projectiles.</summary>
    [Serialized]
    private AgentShootingData _agentShootingData = new();

    /// <summary>Whom it may target, and which layers block its line of fire.</summary>
    [Serialized]
    private AgentTargetingDataSet _agentTargetingData = new();

    /// <summary>The path agent that its mind steers as an enemy.</summary>
    [Serialized]
    private AIAgentDataSet _agentAIData = new();

    /// <summary>The animations for standing and walking.</summary>
    [Serialized]
    private GroundedMoveDataSet _agentGroundedMoveData = new();

    /// <summary>How far and how wide it sees as an enemy.</summary>
    [Serialized]
    private AgentLineOfSightDetectionData _lineOfSightDetectionData = new();

    /// <summary>Whom it detects around it as a host or ally.</summary>
    [Serialized]
    private AgentProximityHostileDetectionData _proximityDetectionData = new();

    /// <summary>The tentacles that it wears, if it has that ability.</summary>
    [Serialized]
    private TentacleAbilityUserDataSet _tentacleAbilityData = new();

    /// <summary>The arrow that hovers beside it, if it has that ability.</summary>
    [Serialized]
    private SmartArrowAbilityUserDataSet _smartArrowData = new();

    /// <summary>The active disable, and the tags that prevent one.</summary>
    [Serialized]
    private OrdynDisableReceiverDataSet _disableReceiverData = new();

    /// <summary>Whether others can target it.</summary>
    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    /// <summary>How many coins it drops when it dies.</summary>
    [Serialized]
    private CoinDropDataSet _coinDropData = new();

    /// <summary>The cooldown and state of abilities that use the whole body.</summary>
    [Serialized]
    private AbilityUsageDataSet _abilityUsageData = new();

    /// <summary>The same for abilities that it can use while walking.</summary>
    [Serialized]
    private AbilityUsageDataSet _upperBodyAbilityUsage = new();

    /// <summary>The abilities that replace its own while it holds an object.</summary>
    [Serialized]
    private AbilityTypeDataSet _interactionAbilityData = new();

    /// <summary>The abilities it can have, and the index of the current one.</summary>
    [Serialized]
    private AbilityTypeDataSet _skillAbilityData = new();

    /// <summary>
    /// How fast it turns along its path as an enemy: the part of the remaining angle that it turns per second.
    /// </summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _turnSpeed = new();

    /// <summary>
    /// Its speed as a host, in meters per second times 50. As an enemy it follows its path agent's speed.
    /// </summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _moveSpeed = new();

    /// <summary>What it holds and how it walks, by index.</summary>
    [Serialized]
    private AgentLocomotionStyleUsageData _groundedStyleData = new();

    /// <summary>The style that replaces it while it holds an object.</summary>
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
