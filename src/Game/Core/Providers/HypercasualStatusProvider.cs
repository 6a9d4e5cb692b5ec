/*
 * Offers three game mode flags to code that may run early. It tests the instance and its injection
 * directly instead of using StatusProvider, so an early read gives false without logging an error.
 */
namespace Game;

/// <summary>As <see cref="GameModeStatusProvider"/>, but safe to read before injection.</summary>
public sealed class HypercasualStatusProvider : InjectionPersistentSingleton<HypercasualStatusProvider>
{
    [Serialized]
    private VarField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private VarField<boolCVK, bool> _isGameModeStopped = new();

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcome = new();

    [Serialized]
    private GenericKey _winOutcome;

    public static bool IsGameModeRunning => instance is { IsInjected: true, _isGameModeRunning.Value: true };

    public static bool IsGameModeStopped => instance is { IsInjected: true, _isGameModeStopped.Value: true };

    /// <summary>
    /// False covers a loss, an outcome not yet decided and a provider that is not ready, so it must
    /// not be read as a defeat.
    /// </summary>
    public static bool IsCurrentOutcomeWin =>
        instance is { IsInjected: true } run && run._outcome.Value == run._winOutcome;

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        _isGameModeRunning.Get(null);
        _isGameModeStopped.Get(null);
        _outcome.Get(null);
    }
}
