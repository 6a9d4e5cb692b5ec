using System.Collections;

namespace Game;

/// <summary>Shows the level to the player. It starts by itself when told to, else somebody has to ask for the start.</summary>
public sealed class GameMode_GreetState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeGreet = new();

    [Serialized]
    private VarField<boolCVK, bool> _autoStartNextTrigger = new();

    [Serialized]
    private EventSignalContainer _gameModeGreet;

    [Serialized]
    private EventSignalContainer _requestStartGameMode;

    /// <summary>What the start will wait for; listed here for authors alone.</summary>
    [Serialized]
    private EventDelegationContainer? _startModeDelegation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeGreet, true);
        _autoStartNextTrigger.Get(VariableBlackboard);
        Raise(_gameModeGreet);
        if (_autoStartNextTrigger.Value)
            StartRoutine(AskToStart());
    }

    private IEnumerator AskToStart()
    {
        yield return null;
        // Somebody else may have asked by now; a second request would wait for the next level.
        if (IsRunning)
            Raise(_requestStartGameMode);
    }
}
