/*
 * Answers static questions about the game mode from shared variables that are looked up at
 * injection. Four flags mirror boolean variables, while the two outcome flags compare one outcome
 * variable with configured keys. Each read goes through Injected, which supplies the provider or
 * null.
 */
namespace Game;

/// <summary>Reports the game mode's status. Before the application is injected, every flag logs an error and reads false.</summary>
public sealed class GameModeStatusProvider : StatusProvider<GameModeStatusProvider>
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeGreet = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeEnded = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeStopped = new();

    [Serialized]
    private GenericKey _outcomeWin;

    [Serialized]
    private GenericKey _outcomeLose;

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcome = new();

    public static bool IsGameModeGreet => Injected is { _isGameModeGreet.Value: true };

    public static bool IsGameModeRunning => Injected is { _isGameModeRunning.Value: true };

    public static bool IsGameModeEnded => Injected is { _isGameModeEnded.Value: true };

    public static bool IsGameModeStopped => Injected is { _isGameModeStopped.Value: true };

    /// <summary>
    /// Compares keys rather than reading a flag. With the outcome equal to _outcomeWin this is
    /// true, and IsOutcomeLose is false as long as the two keys differ; an outcome that matches
    /// neither key makes both false, so "not won" does not mean "lost".
    /// </summary>
    public static bool IsOutcomeWin => Injected is { } run && run._outcome.Value == run._outcomeWin;

    public static bool IsOutcomeLose => Injected is { } run && run._outcome.Value == run._outcomeLose;

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        // Each variable is looked up here because the static properties read Value without a
        // lookup of their own.
        _isGameModeGreet.Get(null);
        _isGameModeRunning.Get(null);
        _isGameModeEnded.Get(null);
        _isGameModeStopped.Get(null);
        _outcome.Get(null);
    }
}
