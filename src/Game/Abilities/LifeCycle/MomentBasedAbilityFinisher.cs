namespace Game;

/// <summary>Finishes the ability at a moment, or reports it cancelled on request. It does not stop the main.</summary>
public sealed class MomentBasedAbilityFinisher : BaseOrdynMomentActionState
{
    private OrdynGeneralAbilityDataSet _abilityData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _abilityData = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        this.OnCancelRequested(_abilityData, (s, _) => s.Cancel());
    }

    protected override void OnMomentAction() => _abilityData.CheckoutAbilityFinished();

    private void Cancel()
    {
        Disarm();
        _abilityData.InvokeAbilityCancelled();
    }
}
