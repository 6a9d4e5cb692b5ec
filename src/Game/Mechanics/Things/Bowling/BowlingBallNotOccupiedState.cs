/*
 * Marks the ball as targetable each time this state is entered.
 */
namespace Game;

public sealed class BowlingBallNotOccupiedState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = true;
    }
}
