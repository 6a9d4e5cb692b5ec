namespace Game;

/// <summary>Plays the feedback set on its object whenever a channel is raised.</summary>
public sealed class FeedbackOnEvent : Component
{
    [Serialized]
    private EventSignalContainer _event;

    private readonly Action _play;

    public FeedbackOnEvent() => _play = () => GetComponent<FeedbackSet>()?.Play();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _event.Register(_play);
    }

    protected override void WhenDisabled()
    {
        _event.Unregister(_play);
        base.WhenDisabled();
    }
}
