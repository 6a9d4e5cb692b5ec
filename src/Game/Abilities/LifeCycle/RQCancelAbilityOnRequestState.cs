namespace Game;

/// <summary>Handles cancel requests for abilities that have no routine state.</summary>
public sealed class RQCancelAbilityOnRequestState : MonoStateComponent
{
    /// <summary>Ignore the request; the requester gets no event.</summary>
    [Serialized]
    private bool _canNotBeCanceled;

    private OrdynGeneralAbilityDataSet _abilityData;
    private Subscription? _request;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _abilityData = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        if (!_canNotBeCanceled)
            _request = this.OnCancelRequested(_abilityData, (s, _) => s.Cancel());
    }

    private void Cancel()
    {
        _request?.Release();
        _abilityData.InvokeAbilityCancelled();
        Main.StopIfNot();
    }
}
