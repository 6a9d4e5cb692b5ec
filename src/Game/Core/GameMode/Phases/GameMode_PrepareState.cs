/*
 * Keeps the preparing flag set while a routine waits for the delegators, then swaps it for the
 * prepared flag, announces that and finishes.
 */
using System.Collections;

namespace Game;

/// <summary>Waits for all delegators of the preparation.</summary>
public sealed class GameMode_PrepareState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModePreparing = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModePrepared = new();

    [Serialized]
    private EventSignalContainer _gameModePrepared;

    [Serialized]
    private EventDelegationContainer _delegation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModePreparing, true);
        StartRoutine(Prepare());
    }

    private IEnumerator Prepare()
    {
        _delegation.Start();
        // With no delegator the loop is skipped and the phase finishes without waiting a frame.
        while (_delegation.IsDelegating)
            yield return null;
        Log.Info("Game Mode Prepared!", this);
        // The flags swap before the raise, so listeners read the finished status.
        Set(_isGameModePreparing, false);
        Set(_isGameModePrepared, true);
        Raise(_gameModePrepared);
        FinishIfNot();
    }
}
