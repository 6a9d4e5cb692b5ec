/*
 * Entry fetches the data sets, shows the controls and sets up two callbacks that share MoveInput:
 * the frame update fills it from the stick, and the fixed update turns it into a force. Exit hides
 * the controls again.
 */
namespace Game;

/// <summary>Pushes the ball where the stick points, relative to the camera.</summary>
public sealed class BowlingBallOccupiedState : MonoStateComponent
{
    private BowlingBallDataSet _bowlingBallData;
    private OrdynMovementDataSet _movementData;
    private AgentPlayerInputData _agentPlayerInputData;
    private bool _occupiedOnce;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentPlayerInputData = Main.GetDataSet<AgentPlayerInputData>();
        _bowlingBallData = Main.GetDataSet<BowlingBallDataSet>();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        // Drops input left from an earlier occupation, which a physics step before the first stick
        // reading would otherwise apply.
        _agentPlayerInputData.MoveInput = Vector3.Zero;
        _bowlingBallData.ExitButton.SetActive(true);
        _bowlingBallData.BowlingMesh.SetMaterial(_bowlingBallData.OccupiedMaterial);
        _bowlingBallData.Canvas.SetActive(true);
        // Shows the hint only in this instance's first occupation, so the flag must be set after
        // this line.
        _bowlingBallData.Text.SetActive(!_occupiedOnce);
        _occupiedOnce = true;
        this.OnUpdate(s => s._agentPlayerInputData.ReadStick(Camera.Main));
        this.OnFixedUpdate(s => s.Push());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _bowlingBallData.ExitButton.SetActive(false);
        _bowlingBallData.Text.SetActive(false);
        _bowlingBallData.Canvas.SetActive(false);
    }

    private void Push() =>
        _movementData.Rigidbody.AddForce(_agentPlayerInputData.MoveInput * _bowlingBallData.MoveForce);
}
