namespace Game;

/// <summary>Tells on a channel that the start-up has come this far.</summary>
public sealed class RaiseEventProcess : InitializeProcess
{
    [Serialized]
    private EventSignalContainer _event;

    protected override void OnProcess()
    {
        _event.Raise();
        TryNotifyFinished();
    }
}
