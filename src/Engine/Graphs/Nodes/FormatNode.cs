namespace Engine;

/// <summary>Substitutes "Value" for {0} in the string "Format".</summary>
public sealed class FormatNode<T> : FlowNode
{
    protected override void RegisterPorts()
    {
        var (format, value) = (AddValueInput<string>("Format"), AddValueInput<T>("Value"));
        AddValueOutput("Text", () => string.Format(format.Value ?? "{0}", value.Value));
    }
}
