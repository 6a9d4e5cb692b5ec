using System.Collections;

namespace Game;

/// <summary>Waits for the new level's behaviors to start, then injects the game mode.</summary>
public sealed class GameMode_InitializeState : GameModePhaseState
{
    [Serialized]
    private EventSignalContainer _gameModeInjectedEvent;

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeInjected = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeFinalized = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModePrepared = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeGreet = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        StartRoutine(Inject());
    }

    private IEnumerator Inject()
    {
        yield return null;
        yield return null;
        Set(_isGameModeFinalized, false);
        Set(_isGameModePrepared, false);
        Set(_isGameModeGreet, false);
        // Set before raising the channel: a behavior that registers during the raise reads the flag instead.
        Set(_isGameModeInjected, true);
        Raise(_gameModeInjectedEvent);
        yield return null;
        FinishIfNot();
    }
}
