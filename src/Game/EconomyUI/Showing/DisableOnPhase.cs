namespace Game;

/// <summary>Deactivates its object when play starts.</summary>
public sealed class DisableOnGameStart : DirezizGameModeBehaviour
{
    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        SceneObject.SetActive(false);
    }
}

/// <summary>Deactivates its object when play stops.</summary>
public sealed class DisableOnGameStop : DirezizGameModeBehaviour
{
    public override void OnGameModeStopped(bool wasStopped)
    {
        base.OnGameModeStopped(wasStopped);
        SceneObject.SetActive(false);
    }
}

/// <summary>Deactivates its object when the run ends.</summary>
public sealed class DisableOnGameEnd : DirezizGameModeBehaviour
{
    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        SceneObject.SetActive(false);
    }
}
