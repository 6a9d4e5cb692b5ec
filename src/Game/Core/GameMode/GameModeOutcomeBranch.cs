/*
 * Picks between three authored states by the outcome that GameModeStatusProvider reports, which
 * the base class asks for through Choose on every update.
 */
namespace Game;

/// <summary>Runs the state that matches the level's outcome.</summary>
public sealed class GameModeOutcomeBranch : GameModeBranchState
{
    [Serialized]
    private StateField _inconclusive = new();

    [Serialized]
    private StateField _win = new();

    [Serialized]
    private StateField _lose = new();

    protected override IActorState? InitialState => null;

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _inconclusive.InitializeIfNeedsInitialize(pool);
        _win.InitializeIfNeedsInitialize(pool);
        _lose.InitializeIfNeedsInitialize(pool);
    }

    /// <summary>
    /// Win is tested before lose. With neither reported the inconclusive state runs, so the result
    /// is never null.
    /// </summary>
    private protected override StateField? Choose() =>
        GameModeStatusProvider.IsOutcomeWin ? _win
        : GameModeStatusProvider.IsOutcomeLose ? _lose
        : _inconclusive;
}
