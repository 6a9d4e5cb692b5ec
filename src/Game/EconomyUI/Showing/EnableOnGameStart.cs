using System.Collections;

namespace Game;

/// <summary>Switches objects on when the level starts, one of them after a delay if there is one.</summary>
public sealed class EnableOnGameStart : DirezizGameModeBehaviour
{
    [Serialized]
    public SceneObject? enableObject;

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
