/*
 * Evaluates "Condition" each time a flow enters and passes the flow's context to the chosen
 * output; an unset condition counts as false.
 */
namespace Engine;

/// <summary>Continues on "True" or "False".</summary>
public sealed class BranchNode : FlowNode
{
    protected override void RegisterPorts()
    {
        var condition = AddValueInput<bool>("Condition");
        var (whenTrue, whenFalse) = (AddFlowOutput("True"), AddFlowOutput("False"));
        AddFlowInput("In", flow => (condition.Value ? whenTrue : whenFalse).Call(flow));
    }
}
