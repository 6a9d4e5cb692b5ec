/*
 * Lets any code ask for a change of game mode phase through static methods, each of which raises
 * one serialized channel on the current instance. Nothing here checks whether the request suits
 * the current phase, and the caller gets no result.
 */
namespace Game;

/// <summary>Raises the game mode's request channels. A request stays pending until a phase consumes it.</summary>
public sealed class GameModeRequestProvider : PersistentSingleton<GameModeRequestProvider>
{
    [Serialized]
    private EventSignalContainer _gameModePrepare;

    [Serialized]
    private EventSignalContainer _gameModeStart;

    [Serialized]
    private EventSignalContainer _gameModeStop;

    [Serialized]
    private EventSignalContainer _gameModeContinue;

    [Serialized]
    private EventSignalContainer _gameModeEnd;

    [Serialized]
    private EventSignalContainer _gameModeFinalize;

    /// <summary>
    /// Without an instance the call does nothing: the request is neither stored nor logged, so it
    /// has to be made again later.
    /// </summary>
    public static void RequestGameModePrepare() => instance?._gameModePrepare.Raise();

    public static void RequestGameModeStart() => instance?._gameModeStart.Raise();

    public static void RequestGameModeStop() => instance?._gameModeStop.Raise();

    public static void RequestGameModeContinue() => instance?._gameModeContinue.Raise();

    public static void RequestGameModeEnd() => instance?._gameModeEnd.Raise();

    public static void RequestGameModeFinalize() => instance?._gameModeFinalize.Raise();
}
