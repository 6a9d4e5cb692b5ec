/*
 * Carries the path agent's velocity from the AI data to the movement data, where a movement
 * handler can pick it up for the body.
 */
namespace Game;

/// <summary>Makes the path agent's velocity the character's desired velocity, and turns the character along it.</summary>
public sealed class AgentPathfindingDesiredVelocityState : CharacterMovementState
{
    [Serialized]
    private GenericKey _turnSpeedAttributeKey;

    private OrdynNumericAttributeDataSet _turnSpeedData;
    private AIAgentDataSet _aiAgentDataSet;

    public float TurnSpeed => _turnSpeedData.Current;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _aiAgentDataSet = Main.GetDataSet<AIAgentDataSet>();
        _turnSpeedData = Main.GetDataSet<OrdynNumericAttributeDataSet>(_turnSpeedAttributeKey.ID);
    }

    protected override void Step()
    {
        var velocity = _aiAgentDataSet.Agent.velocity;
        MovementData.DesiredMoveVelocity = velocity;
        // A turn speed of 5 and a step of 0.02 s turn by 0.1 of the remaining angle; a standing
        // agent leaves the facing unchanged.
        MovementData.TurnAlong(velocity, TurnSpeed * Time.Delta);
    }
}
