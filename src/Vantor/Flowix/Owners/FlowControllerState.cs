namespace Vantor.Flowix;

/// <summary>Runs a flow graph while an actor is in the state.</summary>
public sealed class FlowControllerState : MonoStateComponent
{
    [Serialized]
    private FlowGraphController? _graphController;

    protected override void OnActorEnter()
    {
        if (Alive(_graphController) && !_graphController.IsRunning)
            _graphController.StartGraph();
    }

    protected override void OnActorExit() => _graphController?.StopGraph(true);
}
