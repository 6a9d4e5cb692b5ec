/*
 * Turns the start and end of a game mode into level hooks that a subclass sends on. OnBBMainEnter
 * binds the variables and subscribes to one pair of events, either the game mode's own or the two
 * serialized channels. Both pairs lead to the same OnStarted and OnEnded.
 */
namespace Game;

/// <summary>Calls a hook with the zero-based level index when a level starts, is won or is lost.</summary>
public abstract class ProgressionAnalyticsEventHandlerState : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcomeKey = new();

    [Serialized]
    private GenericKey _levelWinKey;

    [Serialized]
    private GenericKey _levelLoseKey;

    /// <summary>Use the two channels below instead of the game mode's own events.</summary>
    [Serialized]
    private bool _customGameModeEvents;

    [Serialized]
    private EventSignalContainer? _gameModeStartedEvent;

    [Serialized]
    private EventSignalContainer? _gameModeStoppedEvent;

    private int _startedLevelIndex;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _outcomeKey.Get(VariableBlackboard);
        _levelIndex.Get(VariableBlackboard);
        if (_customGameModeEvents)
        {
            this.Subscribe(_gameModeStartedEvent, s => s.OnStarted());
            this.Subscribe(_gameModeStoppedEvent, s => s.OnEnded());
        }
        else
        {
            this.OnGameModeStarted(s => s.OnStarted());
            this.OnGameModeEnded(s => s.OnEnded());
        }
    }

    protected abstract void OnSendLevelStart(int startedLevelIndex);

    protected abstract void OnSendLevelComplete(int finishedLevelIndex);

    protected abstract void OnSendLevelFail(int failedLevelIndex);

    /// <summary>
    /// Stores the index before calling the hook, so that the result is reported for the level that
    /// was started. A level started at index 4 ends as 4 even if the variable already says 5.
    /// </summary>
    private void OnStarted() => OnSendLevelStart(_startedLevelIndex = _levelIndex.Value);

    /// <summary>
    /// The outcome must be set before the end event arrives. One that matches neither key calls no
    /// hook.
    /// </summary>
    private void OnEnded()
    {
        if (_outcomeKey.Value == _levelWinKey)
            OnSendLevelComplete(_startedLevelIndex);
        if (_outcomeKey.Value == _levelLoseKey)
            OnSendLevelFail(_startedLevelIndex);
    }
}
