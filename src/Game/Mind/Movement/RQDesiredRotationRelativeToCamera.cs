/*
 * Reads the stick into the input data on each static update, and points the desired look rotation
 * along it unless the base body's ability data reports an ability in use.
 */
namespace Game;

/// <summary>As <see cref="DesiredInputCalculationState"/>, but a running ability decides where the character looks.</summary>
public sealed class RQDesiredRotationRelativeToCamera : MonoStateComponent
{
    /// <summary>
    /// Key under which the ability usage data is looked up on entry.
    /// </summary>
    [Serialized]
    private string _baseBodyHandlingName = "BaseBody";

    private AgentPlayerInputData _agentPlayerInputData;
    private AbilityUsageDataSet _baseBodyAbilityUsageData;
    private OrdynMovementDataSet _movementData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _baseBodyAbilityUsageData = Main.GetDataSet<AbilityUsageDataSet>(_baseBodyHandlingName);
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        this.OnStaticUpdate(s => s.Steer());
    }

    private void Steer()
    {
        // Read even during an ability, so states that move by MoveInput keep getting fresh input
        // while the facing is left alone.
        _agentPlayerInputData.ReadStick(Camera.Main);
        if (!_baseBodyAbilityUsageData.IsBusyUsingAbility)
            _movementData.LookAlong(_agentPlayerInputData.MoveInput);
    }
}
