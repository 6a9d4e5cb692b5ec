namespace Game;

/// <summary>Activates or deactivates objects whenever a channel is raised, until the game mode is finalized.</summary>
public abstract class SetObjectsActiveOnEvent : ListeningGameModeBehaviour
{
    [Serialized]
    private EventSignalContainer _event;

    /// <summary>The objects to switch, in either direction.</summary>
    [Serialized]
    private List<SceneObject> _disableObjects = [];

    protected abstract bool Activates { get; }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        StopListening();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_event, Apply);
    }

    private void Apply()
    {
        foreach (var target in _disableObjects)
            if (Alive(target))
                target.SetActive(Activates);
    }
}

public sealed class RQEnableObjectsOnEventRaised : SetObjectsActiveOnEvent
{
    protected override bool Activates => true;
}

public sealed class RQDisableObjectsOnEventRaised : SetObjectsActiveOnEvent
{
    protected override bool Activates => false;
}
