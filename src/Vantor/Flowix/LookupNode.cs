namespace Vantor.Flowix;

/// <summary>A node with one value input and one value output that is computed from it. A missing input returns the default.</summary>
public abstract class LookupNode<TInput, TOutput>(string input, string output, Func<TInput, TOutput?> lookUp) : FlowNode
    where TInput : class
{
    protected override void RegisterPorts()
    {
        var source = AddValueInput<TInput>(input);
        AddValueOutput(output, () => source.Value is var value && Alive(value) ? lookUp(value) : default);
    }
}
