namespace Vantor;

/// <summary>Finishes the use of a used main at a moment.</summary>
public sealed class OrdynMomentBasedMainFinisher : BaseOrdynMomentActionState
{
    [Serialized]
    private VantDataSetGetter<VantMainUsedMainDataSet> _usedMainData = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnUseEnded(_usedMainData.GetDataSet(Main), (s, _) => s.Disarm());
    }

    protected override void OnMomentAction() => _usedMainData.Data.CheckoutMainFinished("MomentFinished");
}
