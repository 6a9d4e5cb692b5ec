/*
 * Holds the phase in a routine until the delegated cleanup is over; the finalizing flag stays set
 * until GameMode_FinalizedState clears it.
 */
using System.Collections;

namespace Game;

/// <summary>Waits for all delegators to clean up before the level unloads.</summary>
public sealed class GameMode_FinalizingState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeFinalizing = new();

    [Serialized]
    private EventDelegationContainer _delegation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeFinalizing, true);
        StartRoutine(WaitForCleanup());
    }

    private IEnumerator WaitForCleanup()
    {
        _delegation.Start();
        while (_delegation.IsDelegating)
            yield return null;
        // Waits one more frame even when nobody delegates, so the phase never finishes within its
        // entry.
        yield return null;
        FinishIfNot();
    }
}
