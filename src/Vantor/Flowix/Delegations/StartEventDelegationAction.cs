/*
 * Starts a delegation and ends at once, without waiting for the delegation to end.
 */
namespace Vantor.Flowix;

public sealed class StartEventDelegationAction : ActionTask
{
    [Serialized]
    private GraphParameter<EventDelegationContainer> _eventDelegation = new();

    public override string Title =>
        _eventDelegation.Value is null ? "Start Event Delegation" : $"Start {_eventDelegation}";

    protected override void OnExecute()
    {
        _eventDelegation.Value?.Start();
        // Reports success even if there was no container or Start returned false.
        EndAction(true);
    }
}
