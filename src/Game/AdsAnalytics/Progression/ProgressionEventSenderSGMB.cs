/*
 * Reports a level's start, win or loss through the virtual Send, which does nothing unless a
 * subclass overrides it. OnGameModeInitialize binds the variables and, with custom events on,
 * listens to the two channels; otherwise the start and stop phases call the same two handlers.
 */
namespace Game;

/// <summary>Tracks a level's start and result through the game mode's phases or through two channels.</summary>
public abstract class ProgressionEventSenderSGMB : ListeningGameModeBehaviour
{
    [Serialized]
    private VarField<intCVK, int> _currentLevelIndex = new();

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcomeKey = new();

    [Serialized]
    private GenericKey _winKey;

    [Serialized]
    private GenericKey _loseKey;

    /// <summary>Use the two channels below instead of the phases.</summary>
    [Serialized]
    private bool _useCustomEvents;

    [Serialized]
    private EventSignalContainer? _gameModeStartedEvent;

    [Serialized]
    private EventSignalContainer? _gameModeStoppedEvent;

    private int _startedLevelCount;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _outcomeKey.Get(null);
        _currentLevelIndex.Get(null);
        // Comes before the Listen calls, so that a repeated initialization does not add to earlier
        // listeners and send an event twice.
        StopListening();
        if (!_useCustomEvents)
            return;
        Listen(_gameModeStartedEvent, OnStarted);
        Listen(_gameModeStoppedEvent, OnStopped);
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        // The phases still arrive when custom events are in use, and this check keeps them from
        // sending a second start.
        if (!_useCustomEvents)
            OnStarted();
    }

    public override void OnGameModeStopped(bool wasStopped)
    {
        base.OnGameModeStopped(wasStopped);
        if (!_useCustomEvents)
            OnStopped();
    }

    protected virtual void Send(string eventName, int levelNumber) { }

    /// <summary>
    /// Stores the one-based number for the result as well: index 6 is sent as level 7, and the
    /// result also says 7 if the index has changed by then.
    /// </summary>
    private void OnStarted() => Send("level_start", _startedLevelCount = _currentLevelIndex.Value + 1);

    /// <summary>
    /// The outcome must be set before the stop. One that matches neither key sends nothing.
    /// </summary>
    private void OnStopped()
    {
        if (_outcomeKey.Value == _winKey)
            Send("level_completed", _startedLevelCount);
        if (_outcomeKey.Value == _loseKey)
            Send("level_fail", _startedLevelCount);
    }
}

/// <summary>Sends nothing: <see cref="TamskAnalyticsEventSenderState"/> reports to the game analytics.</summary>
public sealed class MetriconProgressionEventSenderSGMB : ProgressionEventSenderSGMB;

public sealed class SocialnetProgressionEventSenderSGMB : ProgressionEventSenderSGMB
{
    protected override void Send(string eventName, int levelNumber)
    {
        // An event that cannot be sent now is dropped: it is not queued or retried here, and no
        // log line is written.
        if (Progression.TrySendSocial(eventName, levelNumber))
            Log.Info($"Sent Socialnet Event - {eventName} - level count : {levelNumber}");
    }
}
