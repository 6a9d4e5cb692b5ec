/*
 * Maps the reported status to one of three states, with a separate initial state that runs until
 * Choose first names another. The base class calls Choose on every update and switches only when
 * the chosen state is not yet entered.
 */
namespace Game;

/// <summary>Runs one state each for the greet, running and ended phases.</summary>
public sealed class GameModeStatusStateMachine : GameModeBranchState
{
    [Serialized]
    private StateField _branchingInitial = new();

    [Serialized]
    private StateField _greet = new();

    [Serialized]
    private StateField _running = new();

    [Serialized]
    private StateField _ended = new();

    protected override IActorState InitialState => _branchingInitial.State;

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _branchingInitial.InitializeIfNeedsInitialize(pool);
        _greet.InitializeIfNeedsInitialize(pool);
        _running.InitializeIfNeedsInitialize(pool);
        _ended.InitializeIfNeedsInitialize(pool);
    }

    /// <summary>
    /// If several statuses hold at once, running beats ended and ended beats greet.
    /// </summary>
    private protected override StateField? Choose() =>
        GameModeStatusProvider.IsGameModeRunning ? _running
        : GameModeStatusProvider.IsGameModeEnded ? _ended
        : GameModeStatusProvider.IsGameModeGreet ? _greet
        : null;
}
