/*
 * Reports the ability finished at its moment, through data that it looks up only then.
 */
namespace Game;

public sealed class RQMomentActionAbilityFinisher : BaseOrdynMomentActionState
{
    [Serialized]
    private VantDataSetGetter<OrdynGeneralAbilityDataSet> _abilityData = new();

    protected override void OnMomentAction() => _abilityData.GetDataSet(Main).CheckoutAbilityFinished();
}
