namespace Game;

/// <summary>Flies while the arrow has a target. A destroyed target still counts, and makes the arrow return.</summary>
public sealed class SmartArrowStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private VantDataSetGetter<SmartArrowDataSet> _smartArrowData = new();

    [Serialized]
    private StateField _idleState = new();

    [Serialized]
    private StateField _targetedState = new();

    protected override StateField InitialState => _idleState;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _smartArrowData.GetDataSet(Main);
    }

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_idleState, _targetedState, () => _smartArrowData.Data.Target is not null);
        AddCallbackTransition(_targetedState, _idleState, () => _smartArrowData.Data.Target is null);
    }

    /// <summary>Clears a pending command, so that it doesn't carry over to the arrow's next user.</summary>
    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _smartArrowData.Data.Target = null;
    }
}
