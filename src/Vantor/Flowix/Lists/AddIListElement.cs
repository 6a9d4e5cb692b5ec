/*
 * Appends "Element" through RegisterChange, which rejects a missing or read-only list before the
 * lambda runs.
 */
namespace Vantor.Flowix;

[GraphInfo("IList - Add Element", "Vantor/IList")]
public sealed class AddIListElement<T> : IListNode<T>
{
    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        RegisterChange("Add", "Out Added", static (list, element) => list.Add(element));
    }
}
