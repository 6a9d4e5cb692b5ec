namespace Engine;

/// <summary>A value that the debug console shows and edits.</summary>
public sealed record DebugOption(
    string Name,
    Type ValueType,
    Func<object?> Get,
    Action<object?> Set,
    string Category,
    int SortPriority = 0
);
