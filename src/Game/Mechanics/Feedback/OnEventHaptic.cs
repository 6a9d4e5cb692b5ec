namespace Game;

/// <summary>Plays a haptic pulse whenever a channel is raised, while it is enabled.</summary>
public sealed class OnEventHaptic : Component
{
    [Serialized]
    private EventSignalContainer _hapticEvent;

    [Serialized]
    private HapticType _hapticType;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _hapticEvent.Register(Play);
    }

    protected override void WhenDisabled()
    {
        _hapticEvent.Unregister(Play);
        base.WhenDisabled();
    }

    private void Play() => Services.Haptics.Play(_hapticType);
}
