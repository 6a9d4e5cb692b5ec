namespace Game;

/// <summary>The previous run is cleared; the level loop responds by requesting the prepare phase.</summary>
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
