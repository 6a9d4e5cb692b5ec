namespace Game;

/// <summary>Carries a level from its beginning through play to its end. Creating a deck interrupts it and leads back to play.</summary>
public sealed class RQLevelFlowPlayingStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _playingBegin = new();

    [Serialized]
    private StateField _creatingDeck = new();

    [Serialized]
    private StateField _playing = new();

    [Serialized]
    private StateField _ending = new();

    [Serialized]
    private StateField _ended = new();

    private LevelFlowDataSet _levelFlowData;

    protected override StateField InitialState => _playingBegin;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_playingBegin, _playing, static () => true);
        AddCallbackTransition(_playing, _ending, UseEndTrigger);
        AddCallbackTransition(_ending, _ended, () => _ending.State.IsFinished);
        AddAnyCallbackTransition(_creatingDeck, () => _levelFlowData.CreatingDeck);
        AddCallbackTransition(_creatingDeck, _playing, () => !_levelFlowData.CreatingDeck);
    }

    protected override void OnAnyEnter()
    {
        VDebug.Log("RQLevelFlow: Entered Playing State Machine");
        VDebug.Log("RQLevelFlow: Starting with PlayingBegin state, then immediate follow up by Playing State");
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        base.OnAnyEnter();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _levelFlowData.ShouldEndTrigger = false;
    }

    private bool UseEndTrigger()
    {
        var isWanted = _levelFlowData.ShouldEndTrigger;
        _levelFlowData.ShouldEndTrigger = false;
        return isWanted;
    }
}
