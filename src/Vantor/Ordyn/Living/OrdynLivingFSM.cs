namespace Vantor;

/// <summary>Leads a main through living, dying, being dead and coming back, as its living data asks.</summary>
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
        var isAsked = AgentLivingDataSet.ShouldDieTrigger;
        if (isAsked)
            AgentLivingDataSet.ShouldDieTrigger = false;
        return isAsked;
    }

    private bool TakeReviveRequest()
    {
        var isAsked = AgentLivingDataSet.ShouldReviveTrigger;
        if (isAsked)
            AgentLivingDataSet.ShouldReviveTrigger = false;
        return isAsked;
    }
}
