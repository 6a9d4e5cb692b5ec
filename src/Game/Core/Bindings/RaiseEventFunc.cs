namespace Game;

/// <summary>Raises a channel when content calls it.</summary>
public sealed class RaiseEventFunc : Component
{
    [Serialized]
    private EventSignalContainer _event;

    public void RaiseEvent()
    {
        _event.Raise();
        Log.Info("EventRaised");
    }
}
