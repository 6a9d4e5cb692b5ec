namespace Game;

/// <summary>A grounded branch whose additive ability keeps running after the exit.</summary>
public sealed class SandrelGroundedBranchState : AgentGroundedBranchState
{
    protected override bool StopsAbilityOnExit => false;
}
