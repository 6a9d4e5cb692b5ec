namespace Vantor.Flowix;

[GraphInfo("Read Data - GlobalBlackboards", "Vantor/Data/Read")]
public sealed class ReadGlobalBlackboardDataNode() : GlobalBlackboardDataNode("READ")
{
    protected override void In(FlowContext flow)
    {
        foreach (var key in BlackboardKeys)
            if (Alive(key))
                VSerialization.ReadBlackboardSave(key);
        _out.Call(flow);
    }
}
