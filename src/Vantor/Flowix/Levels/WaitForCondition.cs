/*
 * Holds a flow until two bool inputs are equal. In fires "Out Start", stops an earlier wait and
 * then either finishes in the same call or starts a routine that compares the inputs again each
 * frame. _routine keeps the pending wait, so that the next entry can stop it.
 */
using System.Collections;

namespace Vantor.Flowix;

/// <summary>A flow that enters while the node is waiting replaces the earlier wait.</summary>
[GraphInfo(
    "Wait For Condition",
    "Vantor/Flow Control",
    Description = "Stops the flow until expected value and condition value is equal."
)]
public sealed class WaitForCondition : FlowNode
{
    private ValueInput<bool> _condition;
    private ValueInput<bool> _expected;
    private FlowOutput _outStart;
    private FlowOutput _outFinished;
    private Routine? _routine;

    private bool IsMet => _condition.Value == _expected.Value;

    protected override void RegisterPorts()
    {
        _condition = AddValueInput<bool>("Condition");
        _expected = AddValueInput<bool>("Expected");
        _outStart = AddFlowOutput("Out Start");
        _outFinished = AddFlowOutput("Out Finished");
        AddFlowInput("In", In);
    }

    private void In(FlowContext flow)
    {
        _outStart.Call(flow);
        StopRoutine(_routine);
        // The flow on "Out Start" may have stopped the graph, and then no wait may begin.
        if (!Owner.IsRunning)
            return;
        if (IsMet)
            _outFinished.Call(flow);
        else
            _routine = StartRoutine(WaitUntilMet());
    }

    private IEnumerator WaitUntilMet()
    {
        while (!IsMet)
            yield return null;
        // Cleared first, so a flow that leads from "Out Finished" back to "In" doesn't stop the
        // routine it is running in.
        _routine = null;
        _outFinished.Call();
    }
}
