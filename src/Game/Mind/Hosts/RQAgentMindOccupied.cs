namespace Game;

/// <summary>
/// Runs while a character is the player's host: it recovers from any disable, changes teams and follows the stick.
/// </summary>
public sealed class RQAgentMindOccupied : InitializedMonoStateComponent
{
    [Serialized, TagName]
    private string _occupiedTag = "Player";

    [Serialized, LayerName]
    private string _occupiedLayerName = "Player";

    /// <summary>A host with one of these tags dies normally from now on, instead of kneeling.</summary>
    [Serialized]
    private List<GenericKey> _tagsSwitchingNormalDyingAfterOccupied = [];

    [Serialized]
    private MonoStateComponent? _normalDyingStateForSpecialEnemyTag;

    [Serialized]
    private string _baseBodyHandlingName = "BaseBody";

    private AbilityUsageDataSet _baseBodyAbilityUsageData;
    private OrdynMovementDataSet _movementData;
    private AgentPlayerInputData _agentPlayerInputData;

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<OrdynDisableReceiverDataSet>().ActiveDisablePrefab = null;
        _baseBodyAbilityUsageData = Main.GetDataSet<AbilityUsageDataSet>(_baseBodyHandlingName);
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        this.OnUpdate(s => s.Steer());
        if (Main.HasAnyTag(_tagsSwitchingNormalDyingAfterOccupied))
            Main.GetDataSet<OrdynLivingDataSet>().DyingCheck = _normalDyingStateForSpecialEnemyTag;
        new TagAndLayer(_occupiedTag, _occupiedLayerName).ApplyTo(_movementData.MoveTransform.SceneObject);
    }

    private void Steer()
    {
        _agentPlayerInputData.ReadStick(Camera.Main);
        if (!_baseBodyAbilityUsageData.IsBusyUsingAbility)
            _movementData.LookAlong(_agentPlayerInputData.MoveInput);
    }
}
