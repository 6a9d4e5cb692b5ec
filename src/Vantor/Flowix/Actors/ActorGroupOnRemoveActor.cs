namespace Vantor.Flowix;

[GraphInfo("ActorGroup - On Actor Removed", "Vantor/Actor")]
public sealed class ActorGroupOnRemoveActor : EventNode<ActorGroup>
{
    /// <summary>Defaults to the group on the graph's own object.</summary>
    [Serialized]
    public GraphParameter<ActorGroup> Target = new();

    private FlowOutput _outRemoved;
    private IActor? _latestRemoved;

    protected override ActorGroup? Source => Target.IsUnset ? Owner.GetComponent<ActorGroup>() : Target.Value;

    protected override void RegisterPorts()
    {
        AddValueOutput("Latest Removed IActor", () => _latestRemoved);
        _outRemoved = AddFlowOutput("Out Removed");
    }

    protected override void Subscribe(ActorGroup source) => source.onActorRemoved += OnRemoved;

    protected override void Unsubscribe(ActorGroup source) => source.onActorRemoved -= OnRemoved;

    private void OnRemoved(IActor actor)
    {
        _latestRemoved = actor;
        _outRemoved.Call();
    }
}
