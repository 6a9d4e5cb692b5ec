namespace Drevno.Taskflow;

/// <summary>Sends the first raise of a game event into the graph as a graph event. It never ends by itself.</summary>
[GraphInfo(category: "Event")]
public sealed class GraphGameEventConvertor : ActionTask
{
    [Serialized]
    public GameEvent? GameEvent;

    [Serialized]
    public GraphParameter<string> EventName = new();

    private bool eventSent;

    protected override void OnExecute()
    {
        eventSent = false;
        if (GameEvent is null)
            Fail("there is no game event");
        else
            GameEvent.AddInstantListener(Send);
    }

    protected override void OnStop()
    {
        if (!eventSent)
            GameEvent?.RemoveInstantListener(Send);
    }

    private void Send(object? arg)
    {
        GameEvent!.RemoveInstantListener(Send);
        eventSent = true;
        Owner.SendEvent(EventName.Value ?? "", arg);
    }
}
