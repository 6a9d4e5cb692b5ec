namespace Engine;

/// <summary>Named values that travel with a flow. It is immutable, so what one branch adds never reaches another.</summary>
public readonly struct FlowContext
{
    private readonly Entry? _latest;

    private FlowContext(Entry latest) => _latest = latest;

    /// <summary>Null when nothing upstream has set the name.</summary>
    public object? this[string name]
    {
        get
        {
            var entry = _latest;
            while (entry is not null && entry.Name != name)
                entry = entry.Previous;
            return entry?.Value;
        }
    }

    public FlowContext With(string name, object? value) => new(new Entry(name, value, _latest));

    private sealed record Entry(string Name, object? Value, Entry? Previous);
}
