namespace Game;

/// <summary>Plays the feedback set beside it whenever a channel is raised.</summary>
public sealed class FeedbackOnEvent : Component
{
    [Serialized]
    private EventSignalContainer _event;

    private Action? _play;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _play ??= GetComponent<FeedbackSet>() is { } feedback ? feedback.Play : () => { };
        _event.Register(_play);
    }

    protected override void WhenDisabled()
    {
        _event.Unregister(_play!);
        base.WhenDisabled();
    }
}
