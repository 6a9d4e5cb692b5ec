namespace Vantor.Flowix;

/// <summary>Removes the first equal entry; the flow continues whether or not there is one.</summary>
[GraphInfo("IList - Remove Element", "Vantor/IList")]
public sealed class RemoveIListElement<T> : IListNode<T>
{
    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        RegisterChange("Remove", "Out Removed", Remove);
    }

    // The list's own comparison would match vectors with a NaN component.
    private static void Remove(IList<T> list, T element)
    {
        if (ExactEquality.AreEqual(element, element))
            list.Remove(element);
    }
}
