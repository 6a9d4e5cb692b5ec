/*
 * Raises a channel without arguments and ends in the same call.
 */
namespace Vantor.Flowix;

public sealed class RaiseEventSignalAction : ActionTask
{
    [Serialized]
    private GraphParameter<EventSignalContainer> _eventSignal = new();

    public override string Title => _eventSignal.Value is null ? "Raise Event Signal" : $"Raise {_eventSignal}";

    protected override void OnExecute()
    {
        // A missing channel is skipped, and the action still reports success.
        _eventSignal.Value?.Raise();
        EndAction(true);
    }
}
