namespace Vantor;

/// <summary>Told of the phases of a level. The flag is true when the phase had passed before the behaviour was told.</summary>
public interface IDirezizGameModeBehaviour
{
    /// <summary>Set just before a live end phase.</summary>
    bool IsGameModeWin { get; set; }

    void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool);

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

/// <summary>A phase that something can be bound to.</summary>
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
