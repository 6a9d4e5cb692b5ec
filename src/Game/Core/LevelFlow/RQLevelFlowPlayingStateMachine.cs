/*
 * Moves a level through its begin, play, ending and ended states, with deck creation able to cut
 * in from any state. The transitions are conditions over LevelFlowDataSet, and two of them have
 * side effects: ConsumeEndTrigger resets the trigger and records whether the player was dead, and
 * ResumeIfRevived uses that record to tell a knock-out from a finished level.
 */
namespace Game;

/// <summary>Runs a level from its beginning through play to its end. Deck creation and a revive both return to play.</summary>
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
    private bool _isKnockedOut;

    protected override StateField InitialState => _playingBegin;

    private static bool IsMindDead => RQMainGroups.Player.GetDataSet<OrdynLivingDataSet>().IsDead;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_playingBegin, _playing, static () => true);
        AddCallbackTransition(_playing, _ending, ConsumeEndTrigger);
        AddCallbackTransition(_ending, _ended, () => _ending.State.IsFinished);
        AddCallbackTransition(_ended, _playing, ResumeIfRevived);
        // The lambda reads the field when the condition is evaluated, so the data set need not be
        // known when the transition is registered.
        AddAnyCallbackTransition(_creatingDeck, () => _levelFlowData.CreatingDeck);
        AddCallbackTransition(_creatingDeck, _playing, () => !_levelFlowData.CreatingDeck);
    }

    protected override void OnAnyEnter()
    {
        VDebug.Log("RQLevelFlow: Entered Playing State Machine");
        VDebug.Log("RQLevelFlow: Starting with PlayingBegin state, then immediate follow up by Playing State");
        // Fetched before the base call, since entering the machine may evaluate conditions that
        // read it.
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        base.OnAnyEnter();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        // Drops a trigger that nobody consumed, so it cannot end the next run as soon as play
        // begins.
        _levelFlowData.ShouldEndTrigger = false;
    }

    private bool ConsumeEndTrigger()
    {
        var isSet = _levelFlowData.ShouldEndTrigger;
        _levelFlowData.ShouldEndTrigger = false;
        if (isSet)
            _isKnockedOut = IsMindDead;
        return isSet;
    }

    /// <summary>
    /// Resumes only if the level ended with the mind dead, the mind lives again and the game mode
    /// is running. A level that ended with the mind alive leaves _isKnockedOut false and never
    /// resumes here. The changes below happen only on the call that returns true.
    /// </summary>
    private bool ResumeIfRevived()
    {
        if (!_isKnockedOut || IsMindDead || !GameModeStatusProvider.IsGameModeRunning)
            return false;
        _isKnockedOut = _levelFlowData.IsEnded = false;
        var movement = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        (movement.Rigidbody.IsKinematic, movement.CanMove) = (false, true);
        if (Alive(_levelFlowData.UIManager))
            _levelFlowData.UIManager.ToggleJoystickPanel(true);
        return true;
    }
}
