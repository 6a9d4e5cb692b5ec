namespace Game;

/// <summary>As <see cref="DesiredInputCalculationState"/>, but a running ability decides where the character looks.</summary>
public sealed class RQDesiredRotationRelativeToCamera : MonoStateComponent
{
    [Serialized]
    private string _baseBodyHandlingName = "BaseBody";

    private readonly Action _steer;
    private AgentPlayerInputData _agentPlayerInputData = null!;
    private AbilityUsageDataSet _baseBodyAbilityUsageData = null!;
    private OrdynMovementDataSet _movementData = null!;

    public RQDesiredRotationRelativeToCamera() => _steer = Steer;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _baseBodyAbilityUsageData = Main.GetDataSet<AbilityUsageDataSet>(_baseBodyHandlingName);
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        StaticUpdater.onUpdate += _steer;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StaticUpdater.onUpdate -= _steer;
    }

    private void Steer()
    {
        _agentPlayerInputData.ReadStick(Camera.Main);
        if (!_baseBodyAbilityUsageData.IsBusyUsingAbility)
            _movementData.LookAlong(_agentPlayerInputData.MoveInput);
    }
}
