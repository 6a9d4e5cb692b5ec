namespace Game;

/// <summary>Nothing of the run before is left; the level loop answers by asking to prepare.</summary>
public sealed class GameMode_ClearState : GameModePhaseState
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeClear = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Set(_isGameModeClear, true);
        FinishIfNot();
    }
}
