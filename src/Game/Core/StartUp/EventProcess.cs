namespace Game;

/// <summary>Runs another step once a channel is raised; startup waits for neither.</summary>
public sealed class EventProcess : InitializeProcess
{
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private InitializeProcess _process;

    protected override void OnProcess()
    {
        _event.Register(OnRaised);
        TryNotifyFinished();
    }

    private void OnRaised()
    {
        _event.Unregister(OnRaised);
        _process.Blackboard = Blackboard;
        _process.Process();
    }
}
