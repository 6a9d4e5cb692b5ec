using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Shows the level before play. It requests the start itself only when auto-start is set.</summary>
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

    /// <summary>The delegation that the start waits for; informational only.</summary>
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private EventDelegationContainer? _startModeDelegation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeGreet, true);
        _autoStartNextTrigger.Get(VariableBlackboard);
        Raise(_gameModeGreet);
        if (_autoStartNextTrigger.Value)
            StartRoutine(RequestStart());
    }

    private IEnumerator RequestStart()
    {
        yield return null;
        // The start may have been requested by now; a second request would carry over to the next level.
        if (IsRunning)
            Raise(_requestStartGameMode);
    }
}
