/*
 * Entry makes the cannon targetable and hides its canvas, even if nothing was launched.
 */
namespace Game;

public sealed class CannonNotOccupiedState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = true;
        Main.GetDataSet<CannonDataSet>().CannonCanvas.SetActive(false);
    }
}
