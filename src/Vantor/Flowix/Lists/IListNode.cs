namespace Vantor.Flowix;

/// <summary>A node that works on the list on its "IList" input. An invalid operation logs an error and ends the flow.</summary>
[GraphInfo(category: "Vantor/IList")]
public abstract class IListNode<T> : FlowNode
{
    protected ValueInput<IList<T>> _list;

    protected override void RegisterPorts() => _list = AddValueInput<IList<T>>("IList");

    /// <summary>Registers "Element" and a flow that changes the list with it.</summary>
    protected void RegisterChange(string input, string output, Action<IList<T>, T> change)
    {
        var (element, next) = (AddValueInput<T>("Element"), AddFlowOutput(output));
        AddFlowInput(
            input,
            flow =>
            {
                var (list, value) = (_list.Value, element.Value);
                if (list is not { IsReadOnly: false })
                {
                    Fail(list is null ? "there is no list" : "the list can't be changed");
                    return;
                }
                change(list, value!);
                next.Call(flow);
            }
        );
    }

    protected void Fail(string error) => Log.Error($"{Name} ({Title}): {error}", Owner);
}
