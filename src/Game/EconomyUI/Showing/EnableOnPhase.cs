namespace Game;

/// <summary>Activates objects when play continues after a stop.</summary>
public sealed class EnableOnGameContinue : DirezizGameModeBehaviour
{
    [Serialized]
    private List<SceneObject> EnableObjects = [];

    public override void OnGameModeContinue()
    {
        base.OnGameModeContinue();
        EnableObjects.SetActiveAll(true);
    }
}

/// <summary>Activates an object when the run ends.</summary>
public sealed class EnableOnGameEnd : DirezizGameModeBehaviour
{
    [Serialized]
    private SceneObject enableObject;

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        enableObject.SetActive(true);
    }
}
