namespace Game;

/// <summary>Keeps the tag that says whether the character stands on the ground.</summary>
public sealed class RQGroundCheckState : MonoStateComponent
{
    [Serialized]
    private LayerMask GroundLayer;

    /// <summary>How far below its place the ground may be.</summary>
    [Serialized]
    private float _maxDistance;

    private readonly Action _check;
    private OrdynMovementDataSet _movementData = null!;
    private AgentConditionData _agentConditionData = null!;

    public RQGroundCheckState() => _check = Check;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        StaticUpdater.onUpdate += _check;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StaticUpdater.onUpdate -= _check;
    }

    private void Check()
    {
        var place = _movementData.MoveTransform.Position;
        _agentConditionData.IsGrounded = Physics.Raycast(place, -Vector3.UnitY, _maxDistance, GroundLayer);
    }
}
