/*
 * Starts a separate routine for each flow, so waiting flows can overlap and each keeps its own
 * context. "Seconds" is read once, on entry, because a routine's first step runs at once.
 */
using System.Collections;

namespace Engine;

/// <summary>Continues each flow after "Seconds" of game time.</summary>
public sealed class DelayNode : FlowNode
{
    private ValueInput<float> _seconds;
    private FlowOutput _out;

    protected override void RegisterPorts()
    {
        _seconds = AddValueInput<float>("Seconds");
        _out = AddFlowOutput("Out");
        AddFlowInput("In", flow => StartRoutine(Delay(flow)));
    }

    private IEnumerator Delay(FlowContext flow)
    {
        yield return Wait.Seconds(_seconds.Value);
        _out.Call(flow);
    }
}
