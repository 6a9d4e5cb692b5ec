/*
 * Prepares a save for each blackboard key, then continues the flow whether or not that worked.
 */
namespace Vantor.Flowix;

[GraphInfo("Write Data - GlobalBlackboards", "Vantor/Data/Write")]
public sealed class WriteGlobalBlackboardDataNode() : GlobalBlackboardDataNode("WRITE")
{
    protected override void In(FlowContext flow)
    {
        // A save that fails logs its own error.
        var isWritten = true;
        // &= doesn't short-circuit, so the keys after a failed one are still processed.
        foreach (var key in BlackboardKeys)
            isWritten &= VSerialization.PrepareBlackboardSave(key, out _);
        if (isWritten)
            Log.Info("Written game data");
        _out.Call(flow);
    }
}
