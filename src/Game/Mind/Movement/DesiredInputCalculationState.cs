namespace Game;

/// <summary>Lets the stick steer a character, which looks where it goes.</summary>
public sealed class DesiredInputCalculationState : CharacterMovementState
{
    private AgentPlayerInputData _agentPlayerInputData = null!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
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
        MovementData.LookAlong(_agentPlayerInputData.MoveInput);
    }
}
