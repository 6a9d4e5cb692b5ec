namespace Vantor;

/// <summary>One keyword of a composite ID.</summary>
public record struct KeywordInfo
{
    [Serialized]
    public GenericKey? Key;

    [Serialized]
    private bool _useKeyForValue;

    [Serialized]
    public string StringValue;

    [Serialized]
    public GenericKey? ObjectValue;

    /// <summary>
    /// Whether the keyword's value is the ID of <see cref="ObjectValue"/> instead of <see cref="StringValue"/>.
    /// </summary>
    public readonly bool UseKeyForValue => _useKeyForValue;
}
