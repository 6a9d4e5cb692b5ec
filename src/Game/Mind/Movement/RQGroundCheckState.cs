namespace Game;

/// <summary>Updates the grounded tag from a downward ray every frame.</summary>
public sealed class RQGroundCheckState : MonoStateComponent
{
    [Serialized]
    private LayerMask GroundLayer;

    /// <summary>Length of the downward ground ray, in meters.</summary>
    [Serialized]
    private float _maxDistance;

    private OrdynMovementDataSet _movementData;
    private AgentConditionData _agentConditionData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        this.OnStaticUpdate(s => s.Check());
    }

    private void Check()
    {
        var position = _movementData.MoveTransform.Position;
        _agentConditionData.IsGrounded = Physics.Raycast(position, -Vector3.UnitY, _maxDistance, GroundLayer);
    }
}
