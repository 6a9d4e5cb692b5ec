namespace Game;

/// <summary>Switches the camera that draws particles over the UI on and off.</summary>
public sealed class RQEnableDisableParticleCamera : ListeningApplicationBehaviour
{
    [Serialized]
    private EventSignalContainer _enableEvent;

    [Serialized]
    private EventSignalContainer _disableEvent;

    [Serialized]
    private SceneObject _particleCamera;

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_enableEvent, () => _particleCamera.SetActive(true));
        Listen(_disableEvent, () => _particleCamera.SetActive(false));
    }
}
