namespace Vantor;

/// <summary>Switches between the alive, dying, dead and revive states on the requests in the living data.</summary>
public sealed class OrdynLivingFSM : MoldedStateMachineComponent
{
    [Serialized]
    private VantDataSetGetter<ILivingDataSet> _livingData = new();

    [Serialized]
    private StateField _initialState = new();

    [Serialized]
    private StateField _revive = new();

    [Serialized]
    private StateField _alive = new();

    [Serialized]
    private StateField _dying = new();

    [Serialized]
    private StateField _dead = new();

    public ILivingDataSet AgentLivingDataSet => _livingData.Data;

    protected override StateField InitialState => _initialState;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _livingData.GetDataSet(Main);
    }

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_initialState, _alive, () => AgentLivingDataSet.IsAlive);
        AddCallbackTransition(_initialState, _dead, () => AgentLivingDataSet.IsDead);
        AddCallbackTransition(_alive, _dying, TakeDieRequest);
        AddCallbackTransition(_dying, _dead, () => _dying.State.IsFinished);
        AddCallbackTransition(_dead, _revive, TakeReviveRequest);
        AddCallbackTransition(_revive, _alive, () => _revive.State.IsFinished);
    }

    private bool TakeDieRequest()
    {
        var isRequested = AgentLivingDataSet.ShouldDieTrigger;
        if (isRequested)
            AgentLivingDataSet.ShouldDieTrigger = false;
        return isRequested;
    }

    private bool TakeReviveRequest()
    {
        var isRequested = AgentLivingDataSet.ShouldReviveTrigger;
        if (isRequested)
            AgentLivingDataSet.ShouldReviveTrigger = false;
        return isRequested;
    }
}
