/*
 * Compares two level indexes when a flow enters and writes the attempt index back to its
 * parameter. The node doesn't change the level indexes, so the previous one has to be updated
 * elsewhere.
 */
namespace Vantor.Flowix;

/// <summary>Counts consecutive attempts at the same level.</summary>
[GraphInfo("Detect Attempt", "Vantor/Level")]
public sealed class DetectAttemptNode : FlowNode
{
    [Serialized]
    public GraphParameter<int> PreviousLevelIndex = new();

    [Serialized]
    public GraphParameter<int> CurrentLevelIndex = new();

    [Serialized]
    public GraphParameter<int> CurrentAttemptIndex = new();

    private FlowOutput _out;

    protected override void RegisterPorts()
    {
        AddFlowInput("In", In);
        _out = AddFlowOutput("Out");
    }

    private void In(FlowContext flow)
    {
        // The first attempt is 0. With previous 3, current 3 and attempt 1 the result is 2; with
        // current 4 it is 0.
        CurrentAttemptIndex.Value =
            PreviousLevelIndex.Value == CurrentLevelIndex.Value ? CurrentAttemptIndex.Value + 1 : 0;
        _out.Call(flow);
    }
}
