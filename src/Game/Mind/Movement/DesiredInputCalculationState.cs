/*
 * Each step reads the stick relative to the main camera into the input data, then sets the desired
 * look rotation from it.
 */
namespace Game;

/// <summary>Steers a character by the stick and faces it along the input.</summary>
public sealed class DesiredInputCalculationState : CharacterMovementState
{
    private AgentPlayerInputData _agentPlayerInputData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
    }

    protected override void OnBBMainExit()
    {
        // Otherwise the last stick direction would stay in the shared data for other states to
        // read.
        _agentPlayerInputData.MoveInput = Vector3.Zero;
        base.OnBBMainExit();
    }

    protected override void Step()
    {
        _agentPlayerInputData.ReadStick(Camera.Main);
        MovementData.LookAlong(_agentPlayerInputData.MoveInput);
    }
}
