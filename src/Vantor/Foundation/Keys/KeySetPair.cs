using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Values associated with a whole set of keys.</summary>
public interface IKeySetPair<TKey, TValue>
{
    HashSet<TKey> KeySet { get; set; }

    List<TValue> ValueList { get; set; }
}

/// <summary>Serializable form of a key-set pair, with the keys in a list.</summary>
public sealed class KeyListPair<TKey, TValue>
{
    [Serialized]
    public List<TKey> KeyList = [];

    [Serialized]
    public List<TValue> ValueList = [];

    public KeyListPair() { }

    public KeyListPair(KeySetPair<TKey, TValue> setPair) =>
        (KeyList, ValueList) = ([.. setPair.KeySet], [.. setPair.ValueList]);
}

public class KeySetPair<TKey, TValue> : IKeySetPair<TKey, TValue>
{
    public KeySetPair() { }

    /// <summary>Shares the pair's value list unless <paramref name="copyList"/> is set.</summary>
    public KeySetPair(KeyListPair<TKey, TValue> listPair, bool copyList) =>
        (KeySet, ValueList) = ([.. listPair.KeyList], copyList ? [.. listPair.ValueList] : listPair.ValueList);

    public virtual HashSet<TKey> KeySet { get; set; } = [];

    public virtual List<TValue> ValueList { get; set; } = [];
}

/// <summary>Looks up values by a set of keys, ignoring order and duplicates.</summary>
public static class KKeySetPairUtility
{
    public static List<KeySetPair<TKey, TValue>> ConvertToKeySetPairList<TKey, TValue>(
        List<KeyListPair<TKey, TValue>> keyListPairList
    ) => keyListPairList.ConvertAll(static pair => new KeySetPair<TKey, TValue>(pair, copyList: true));

    public static bool ContainsKeySet<TKey, TValue>(
        List<KeySetPair<TKey, TValue>> setPairList,
        IEnumerable<TKey> keys
    ) => TryGetKeyGroupValues(setPairList, keys, out _);

    /// <summary>Returns the value list of the first matching pair, not a copy.</summary>
    public static bool TryGetKeyGroupValues<TKey, TValue>(
        List<KeySetPair<TKey, TValue>> setPairList,
        IEnumerable<TKey> keys,
        [NotNullWhen(true)] out List<TValue>? valueList
    )
    {
        valueList = setPairList.Find(pair => pair.KeySet.SetEquals(keys))?.ValueList;
        return valueList is not null;
    }
}
