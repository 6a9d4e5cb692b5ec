namespace Vantor;

/// <summary>An authored set of item counts.</summary>
public sealed class CD_ItemCountConfig : DataAsset
{
    [Serialized]
    private Dictionary<ItemKeyProvider, int> _dictionary = [];

    /// <summary>A new table by key text.</summary>
    public StringIntDictionary GetDictionary()
    {
        var counts = new StringIntDictionary();
        foreach (var (item, count) in _dictionary)
            counts.Add(item.Key, count);
        return counts;
    }
}
