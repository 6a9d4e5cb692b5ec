namespace Vantor;

/// <summary>One keyword of an id that is built from several.</summary>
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

    /// <summary>Whether the keyword's value is the id of <see cref="ObjectValue"/> instead of the text.</summary>
    public readonly bool UseKeyForValue => _useKeyForValue;
}
