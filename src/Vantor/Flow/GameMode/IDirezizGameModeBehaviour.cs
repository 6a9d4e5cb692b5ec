namespace Vantor;

/// <summary>Notified of the level's phases. The flag is true when a past phase is being replayed.</summary>
public interface IDirezizGameModeBehaviour : IPhaseBehaviour
{
    /// <summary>Set just before the end phase is dispatched, but not when it is replayed on registration.</summary>
    bool IsGameModeWin { get; set; }

    void OnGameModeInjected(bool wasInjected);

    void OnGameModeInitialize(bool wasInitialized);

    void OnGameModeGreet(bool wasGreet);

    void OnGameModeStart(bool wasRunning);

    void OnGameModeStopped(bool wasStopped);

    void OnGameModeContinue();

    void OnGameModeEnding(bool wasEnding);

    void OnGameModeEnd(bool wasEnded);

    void OnGameModeFinalize(bool wasFinalized);
}

/// <summary>A level phase that an action can be bound to.</summary>
public enum GameModeEventType
{
    GameModePrepare = 0,
    GameModeGreet = 1,
    GameModeStart = 2,
    GameModeEnding = 3,
    GameModeEnded = 4,
    GameModeFinalize = 5,
    OnDestroy = 990,
    None = 999,
}
