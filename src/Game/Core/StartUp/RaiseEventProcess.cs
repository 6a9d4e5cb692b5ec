namespace Game;

/// <summary>A startup step that raises a channel.</summary>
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
