namespace Game;

/// <summary>A tripwire: raises a channel when the player crosses a beam.</summary>
public sealed class EventSenderLaserObstacleCasting : BaseLaserObstacleCasting
{
    [Serialized]
    private EventSignalContainer _event;

    protected override void OnLaserHitMain(IMainBehaviour main)
    {
        if (main.MovementTransform.SceneObject.Tag == "Player")
            _event.Raise();
    }
}
