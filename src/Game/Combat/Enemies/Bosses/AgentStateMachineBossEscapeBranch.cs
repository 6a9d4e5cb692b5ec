namespace Game;

/// <summary>Alternates between fighting and escaping, one escape per trigger.</summary>
public sealed class AgentStateMachineBossEscapeBranch : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _notEscape = new();

    [Serialized]
    private StateField _escapeState = new();

    private EscapingBossDataSet _escapingBossData;

    protected override StateField InitialState => _notEscape;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_notEscape, _escapeState, ConsumeTrigger);
        AddCallbackTransition(_escapeState, _notEscape, () => _escapeState.State.IsFinished);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _escapingBossData = Main.GetDataSet<EscapingBossDataSet>();
    }

    private bool ConsumeTrigger()
    {
        var isSet = _escapingBossData.ShouldEscapeTrigger;
        _escapingBossData.ShouldEscapeTrigger = false;
        return isSet;
    }
}
