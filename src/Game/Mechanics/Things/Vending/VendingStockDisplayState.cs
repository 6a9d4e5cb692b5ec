namespace Game;

/// <summary>Shows as many cans on the shelves as are left.</summary>
public sealed class VendingStockDisplayState : TickingState
{
    /// <summary>Its children are the cans.</summary>
    [Serialized]
    private Transform _cans;

    private VendingMachineDataSet _vendingData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _vendingData = Main.GetDataSet<VendingMachineDataSet>();
    }

    protected override void Step()
    {
        for (var i = 0; i < _cans.Children.Count; i++)
            _cans.Children[i].SceneObject.SetActive(i < _vendingData.SodaCanAmmo);
    }
}
