/*
 * Raises the game event held by a graph parameter, passing the other parameter's object as its
 * argument, within a single execution.
 */
namespace Drevno.Taskflow;

[GraphInfo(category: "Event")]
public sealed class RaiseGameEvent : ActionTask
{
    [Serialized]
    public GraphParameter<GameEvent> GameEvent = new();

    [Serialized]
    public GraphParameter<EngineObject> ObjectToSend = new();

    protected override void OnExecute()
    {
        if (GameEvent.Value is { } gameEvent)
            gameEvent.Raise(ObjectToSend.Value);
        else
            Fail("there is no game event");
        EndAction(true);
    }
}
