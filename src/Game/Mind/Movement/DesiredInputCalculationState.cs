namespace Game;

/// <summary>Lets the stick steer a character, which looks where it goes.</summary>
public sealed class DesiredInputCalculationState : TickingState
{
    private OrdynMovementDataSet _movementData = null!;
    private AgentPlayerInputData _agentPlayerInputData = null!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
    }

    protected override void OnBBMainExit()
    {
        _agentPlayerInputData.MoveInput = Vector3.Zero;
        base.OnBBMainExit();
    }

    protected override void Step()
    {
        _agentPlayerInputData.ReadStick(Camera.Main);
        _movementData.LookAlong(_agentPlayerInputData.MoveInput);
    }
}
