using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>A string lookup table read from two columns of CSV text assets.</summary>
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

    /// <summary>Appends the pairs from the text assets to the existing list.</summary>
    public void ReadFromTextAssets() =>
        _keyToValueList.AddRange(Table.ReadPairs(Table.ReadColumns(_textAssets), _keyColumn, _valueColumn));

    /// <summary>Builds the lookup table. For duplicate keys, the first pair wins.</summary>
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
