/*
 * Reads one element each time the output is read. The index is checked first, so that a bad one is
 * logged with its cause.
 */
namespace Vantor.Flowix;

/// <summary>Outputs the element at "Index" on a port that is named "Count".</summary>
[GraphInfo("IList - Get Element", "Vantor/IList")]
public sealed class GetIListElement<T> : IListNode<T>
{
    private ValueInput<int> _index;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _index = AddValueInput<int>("Index");
        AddValueOutput("Count", GetElement);
    }

    private T GetElement()
    {
        // Each input is read once, so the check, the access and the message agree.
        var (list, index) = (_list.Value, _index.Value);
        if (list is not null && index >= 0 && index < list.Count)
            return list[index];
        Fail(list is null ? "there is no list" : $"index {index} is outside a list of {list.Count}");
        // A default value would pass for a real element.
        throw new FlowEndedException();
    }
}
