/*
 * Sets the ending flag, announces the ending and holds the phase until nobody delegates any more;
 * GameMode_EndedState clears the flag.
 */
using System.Collections;

namespace Game;

/// <summary>Waits for all delegators of the ending.</summary>
public sealed class GameMode_EndingState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeEnding = new();

    [Serialized]
    private EventSignalContainer _gameModeEnding;

    [Serialized]
    private EventDelegationContainer _delegation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeEnding, true);
        StartRoutine(End());
    }

    private IEnumerator End()
    {
        // Started before the raise, so the delegation is already open when listeners react to the
        // channel.
        _delegation.Start();
        Raise(_gameModeEnding);
        while (_delegation.IsDelegating)
            yield return null;
        FinishIfNot();
    }
}
