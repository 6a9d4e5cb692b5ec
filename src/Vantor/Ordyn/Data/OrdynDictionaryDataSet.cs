/*
 * Wraps a dictionary that initialization fills from serialized pairs and callers then change
 * directly. Changes are not written back to the authored list.
 */
namespace Vantor;

/// <summary>A map that belongs to a main. For duplicate keys the first authored value wins.</summary>
public class OrdynDictionaryDataSet<TKey, TValue> : MBDataSet
    where TKey : notnull
{
    [Serialized]
    private List<OrdynDictionaryPair<TKey, TValue>> _initialValues = [];

    public Dictionary<TKey, TValue> Dictionary { get; } = [];

    public int Count => Dictionary.Count;

    public TValue this[TKey key]
    {
        get => Dictionary[key];
        set => Dictionary[key] = value;
    }

    /// <summary>
    /// Throws for a missing key, as the indexer does; ContainsKey tells beforehand.
    /// </summary>
    public TValue Get(TKey key) => Dictionary[key];

    public void Set(TKey key, TValue value) => Dictionary[key] = value;

    /// <summary>
    /// Throws if the key exists, whereas Set overwrites its value.
    /// </summary>
    public void Add(TKey key, TValue value) => Dictionary.Add(key, value);

    public void Remove(TKey key) => Dictionary.Remove(key);

    public bool ContainsKey(TKey key) => Dictionary.ContainsKey(key);

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // TryAdd keeps what is there: the pairs (a, 1) and (a, 2) leave 1, and an entry set before
        // initialization also survives.
        foreach (var pair in _initialValues)
            Dictionary.TryAdd(pair.Key, pair.Value);
    }
}

public record struct OrdynDictionaryPair<TKey, TValue>
{
    [Serialized]
    public TKey Key;

    [Serialized]
    public TValue Value;
}
