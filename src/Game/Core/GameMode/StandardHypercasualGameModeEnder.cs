/*
 * Turns win, lose and restart signals into one recorded result per run and drives the requests
 * that close the run. TakeResult stores the outcome and requests a stop; when the stop is
 * signalled, OnStopped requests the end. After a restart it also requests finalization a frame
 * later. Three private flags carry this sequence from one signal to the next, and OnGameModeStart
 * resets them.
 */
using System.Collections;

namespace Game;

/// <summary>Records the level's first result as the outcome and ends the run; a restart also finalizes it.</summary>
public sealed class StandardHypercasualGameModeEnder : ListeningGameModeBehaviour
{
    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcomeKey = new();

    [Serialized]
    private VarField<boolCVK, bool> _isPlayerLose = new();

    [Serialized]
    private VarField<boolCVK, bool> _isPlayerWin = new();

    [Serialized]
    private VarField<boolCVK, bool> _autoStartNextLevel = new();

    [Serialized]
    private GenericKey _winKey;

    [Serialized]
    private GenericKey _loseKey;

    [Serialized]
    private EventSignalContainer _listenedGameWin;

    [Serialized]
    private EventSignalContainer _listenedGameLose;

    [Serialized]
    private EventSignalContainer _listenedGameStop;

    [Serialized]
    private EventSignalContainer _listenedGameRestart;

    [Serialized]
    private EventSignalContainer _raisedGameModeStopRequest;

    [Serialized]
    private EventSignalContainer _raisedGameModeEndRequest;

    [Serialized]
    private EventSignalContainer _raisedGameModeFinalizeRequest;

    private bool _hasResult;
    private bool _requestedStop;
    private bool _requestedRestart;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        // These fields are resolved before TakeResult can write to them.
        _isPlayerLose.Get(null);
        _isPlayerWin.Get(null);
        _outcomeKey.Get(null);
        // Only the restarted level skips its start page, not those after it.
        _autoStartNextLevel.Get(null)?.Value = false;
        (_hasResult, _requestedStop, _requestedRestart) = (false, false, false);
        // Drops the subscriptions of an earlier run, so one signal does not call a handler twice.
        StopListening();
        Listen(_listenedGameWin, OnWin);
        Listen(_listenedGameLose, OnLose);
        Listen(_listenedGameStop, OnStopped);
        Listen(_listenedGameRestart, OnRestart);
    }

    /// <summary>A revived player can win or lose again.</summary>
    public override void OnGameModeContinue()
    {
        base.OnGameModeContinue();
        _hasResult = false;
    }

    private void OnWin() => TakeResult("Game Mode Win", _winKey, isWin: true);

    private void OnLose() => TakeResult("Game Mode Lose", _loseKey, isLoss: true);

    /// <summary>
    /// Ignored when play is not running or a result exists. A null LevelFlowData does not block the
    /// restart.
    /// </summary>
    private void OnRestart()
    {
        // A win that is still to come would reach the restarted level.
        if (
            !GameModeStatusProvider.IsGameModeRunning
            || _hasResult
            || RQMainGroups.LevelFlowData is { IsBeingWon: true }
        )
            return;
        _requestedRestart = true;
        TakeResult("Game Mode Restart", null);
    }

    /// <summary>A second stop request would stay pending and stop the next level.</summary>
    private void TakeResult(string message, GenericKey? outcome, bool isWin = false, bool isLoss = false)
    {
        // The first result stands: a loss signalled after a win is dropped until a start or
        // continue clears the flag.
        if (_hasResult)
            return;
        _hasResult = true;
        Log.Info(message);
        // A restart stores a null key and false in both flags, so it counts as neither win nor
        // loss.
        _outcomeKey.Value = outcome;
        _isPlayerLose.Value = isLoss;
        _isPlayerWin.Value = isWin;
        // Set before the raise, so OnStopped recognizes the stop even if it is signalled during
        // the raise.
        _requestedStop = true;
        _raisedGameModeStopRequest.Raise();
    }

    private void OnStopped()
    {
        // A stop that was not requested here does not end the run, which can then be continued.
        if (!_requestedStop)
            return;
        _requestedStop = false;
        _raisedGameModeEndRequest.Raise();
        if (!_requestedRestart)
            return;
        _requestedRestart = false;
        // Stays set until the next OnGameModeStart clears it.
        _autoStartNextLevel.Value = true;
        StartRoutine(FinalizeNextFrame());
    }

    private IEnumerator FinalizeNextFrame()
    {
        yield return null;
        _raisedGameModeFinalizeRequest.Raise();
    }
}
