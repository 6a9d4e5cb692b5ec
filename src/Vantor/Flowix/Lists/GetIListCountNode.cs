/*
 * Outputs the list's current length, counted anew on each read.
 */
namespace Vantor.Flowix;

[GraphInfo("IList - Count", "Vantor/IList")]
public sealed class GetIListCountNode<T> : IListNode<T>
{
    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        AddValueOutput("Count", GetCount);
    }

    private int GetCount()
    {
        if (_list.Value is { } list)
            return list.Count;
        // Returning 0 would look like an empty list, so the error is logged and the flow ended.
        Fail("there is no list");
        throw new FlowEndedException();
    }
}
