namespace Engine;

/// <summary>Describes a node or task to tools.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GraphInfoAttribute(string? title = null, string? category = null) : Attribute
{
    public string? Title => title;

    /// <summary>A path whose levels are separated by "/".</summary>
    public string? Category => category;

    public string? Description { get; init; }

    /// <summary>Six hexadecimal digits: red, green, blue.</summary>
    public string? Color { get; init; }
}
