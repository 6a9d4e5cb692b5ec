namespace Game;

/// <summary>Marks the character as grounded on enter, without checking.</summary>
public sealed class AgentGroundDetectionState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentConditionData>().IsGrounded = true;
    }
}
