/*
 * Ties the activation to the game mode's start rather than to a click; initialization only logs,
 * and a repeated start activates the object again, since wasRunning isn't checked.
 */
namespace Game;

/// <summary>Activates an object when play starts.</summary>
public sealed class PlayBtn : DirezizGameModeBehaviour
{
    /// <summary>Activated when play starts.</summary>
    [Serialized]
    private SceneObject obj;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        Log.Info("Initialized");
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Log.Info("z");
        obj.SetActive(true);
    }

    public void PlayBtnClick() { }
}
