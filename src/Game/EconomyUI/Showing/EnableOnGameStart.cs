using System.Collections;

namespace Game;

/// <summary>Activates objects when the level starts, one of them optionally after a delay.</summary>
public sealed class EnableOnGameStart : DirezizGameModeBehaviour
{
    [Serialized]
    public SceneObject? enableObject;

    /// <summary>Seconds before the single object is activated; the list is activated at once.</summary>
    [Serialized]
    public float Delay;

    [Serialized]
    public SceneObject[] EnableObjects = [];

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (Delay != 0)
            StartRoutine(EnableLater());
        else
            enableObject?.SetActive(true);
        EnableObjects.SetActiveAll(true);
    }

    private IEnumerator EnableLater()
    {
        yield return Yielders.Get(Delay);
        if (Alive(enableObject))
            enableObject.SetActive(true);
    }
}
