using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Texts by key from text assets of its own.</summary>
public sealed class ColumnRowDictionary : DataAsset
{
    [Serialized]
    private List<TextAsset> _textAssets = [];

    [Serialized]
    private string _keyColumn = "";

    [Serialized]
    private string _valueColumn = "";

    [Serialized]
    private List<StringStringPair> _keyToValueList = [];

    private Dictionary<string, string> _dictionary = [];

    public string this[string key] => _dictionary[key];

    public bool ContainsKey(string key) => _dictionary.ContainsKey(key);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value) =>
        _dictionary.TryGetValue(key, out value);

    /// <summary>Adds the pairs of the texts to those that are authored or were read before.</summary>
    public void ReadFromTextAssets() =>
        _keyToValueList.AddRange(Table.ReadPairs(Table.ReadColumns(_textAssets), _keyColumn, _valueColumn));

    /// <summary>Makes the pairs available; the first one of a key wins.</summary>
    public void Initialize()
    {
        _dictionary = [];
        foreach (var pair in _keyToValueList)
            _dictionary.TryAdd(pair.Key, pair.Value);
    }
}

public record struct StringStringPair
{
    [Serialized]
    public string Key;

    [Serialized]
    public string Value;
}
