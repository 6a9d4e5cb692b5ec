/*
 * On enter, hides the machine's canvas and makes the machine targetable only if it has cans left.
 */
namespace Game;

public sealed class VendingNotOccupiedState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var vendingData = Main.GetDataSet<VendingMachineDataSet>();
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = vendingData.SodaCanAmmo > 0;
        vendingData.Canvas.SetActive(false);
    }
}
