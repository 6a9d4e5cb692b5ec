namespace Game;

/// <summary>Says once that the character stands on the ground.</summary>
public sealed class AgentGroundDetectionState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentConditionData>().IsGrounded = true;
    }
}
