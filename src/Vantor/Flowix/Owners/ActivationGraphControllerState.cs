namespace Vantor.Flowix;

/// <summary>Runs a flow graph while the state is entered: a given one, or the one in a variable of the entering actor.</summary>
public sealed class ActivationGraphControllerState : MonoStateComponent
{
    /// <summary>Run <see cref="_exactFlow"/> instead of the controller under <see cref="_graphControllerCVK"/>.</summary>
    [Serialized]
    private bool _useExact;

    [Serialized]
    private FlowGraphController? _exactFlow;

    [Serialized]
    private GraphControllerCVK? _graphControllerCVK;

    private IVariable<FlowGraphController>? _graphController;

    protected override void OnActorEnter()
    {
        if (_useExact)
            return;
        _graphController = _graphControllerCVK?.Get(VariableBlackboard);
        Start(_graphController?.Value);
    }

    protected override void OnActorExit() => _graphController?.Value?.StopGraph(true);

    protected override void OnAnyEnter()
    {
        if (_useExact)
            Start(_exactFlow);
    }

    protected override void OnAnyExit()
    {
        if (_useExact)
            _exactFlow?.StopGraph(true);
    }

    private static void Start(FlowGraphController? controller)
    {
        if (Alive(controller))
            controller.StartGraph();
    }
}
