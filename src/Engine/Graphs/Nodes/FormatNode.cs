namespace Engine;

/// <summary>Puts "Value" in place of {0} in the text "Format".</summary>
public sealed class FormatNode<T> : FlowNode
{
    protected override void RegisterPorts()
    {
        var (format, value) = (AddValueInput<string>("Format"), AddValueInput<T>("Value"));
        AddValueOutput("Text", () => string.Format(format.Value ?? "{0}", value.Value));
    }
}
