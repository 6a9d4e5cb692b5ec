using System.Collections;

namespace Game;

/// <summary>Counts the attempt and starts the level. The phase finishes at once; its routine continues into the running phase.</summary>
public sealed class GameMode_StartState : GameModePhaseState
{
    [Serialized]
    private VarField<intCVK, int> _sessionLevelAttemptCount = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private EventSignalContainer _gameModeStarted;

    /// <summary>Blocked for as long as anything covers the screen.</summary>
    [Serialized]
    private EventDelegationContainer _startModeDelegation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _sessionLevelAttemptCount.Get(VariableBlackboard);
        StartRoutine(Begin());
        FinishIfNot();
    }

    private IEnumerator Begin()
    {
        _startModeDelegation.Start();
        do yield return null;
        while (_startModeDelegation.IsDelegating);
        _sessionLevelAttemptCount.Value++;
        Set(_isGameModeRunning, true);
        Raise(_gameModeStarted);
    }
}
