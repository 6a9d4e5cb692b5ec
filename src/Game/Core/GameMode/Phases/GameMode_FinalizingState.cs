using System.Collections;

namespace Game;

/// <summary>Waits for everybody who has something to put away before the level goes.</summary>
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
        StartRoutine(PutAway());
    }

    private IEnumerator PutAway()
    {
        _delegation.Start();
        while (_delegation.IsDelegating)
            yield return null;
        yield return null;
        FinishIfNot();
    }
}
