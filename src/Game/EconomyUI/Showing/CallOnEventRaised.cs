namespace Game;

/// <summary>Runs authored calls whenever a channel is raised, while it is enabled.</summary>
public sealed class CallOnEventRaised : Component
{
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private EngineEvent _calls = new();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _event.Register(_calls.Invoke);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _event.Unregister(_calls.Invoke);
    }
}
