/*
 * Extension methods that tie a handler to a state's lifetime by giving the state's own Subscribe
 * the means to add and remove it on a static game mode event.
 */
namespace Game;

/// <summary>Subscribes a state to the game mode's events until it exits.</summary>
internal static class GameModeSubscriptions
{
    /// <summary>
    /// The event takes a plain Action but the handler expects the state, so Subscribe supplies the
    /// adapted delegate h.
    /// </summary>
    public static void OnGameModeStarted<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(
            typeof(GameModeEventProvider),
            (_, h) => GameModeEventProvider.onGameModeStarted += h,
            (_, h) => GameModeEventProvider.onGameModeStarted -= h,
            handler
        );

    public static void OnGameModeEnded<TState>(this TState state, Action<TState> handler)
        where TState : MonoStateComponent =>
        state.Subscribe(
            typeof(GameModeEventProvider),
            (_, h) => GameModeEventProvider.onGameModeEnded += h,
            (_, h) => GameModeEventProvider.onGameModeEnded -= h,
            handler
        );
}
