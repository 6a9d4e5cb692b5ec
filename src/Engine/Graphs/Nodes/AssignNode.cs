/*
 * Reads "Value" once per flow and writes it before passing the flow on, so that nodes downstream
 * already find the new value in the variable.
 */
namespace Engine;

/// <summary>Writes "Value" into a variable of the graph's blackboard.</summary>
public sealed class AssignNode<T> : FlowNode
{
    [Serialized]
    public BoundParameter<T> Variable = new();

    protected override void RegisterPorts()
    {
        var (value, next) = (AddValueInput<T>("Value"), AddFlowOutput("Out"));
        AddFlowInput(
            "In",
            flow =>
            {
                Variable.Value = value.Value;
                next.Call(flow);
            }
        );
    }
}
