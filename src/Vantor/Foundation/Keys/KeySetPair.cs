using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Values that belong to a set of keys as a whole.</summary>
public interface IKeySetPair<TKey, TValue>
{
    HashSet<TKey> KeySet { get; set; }

    List<TValue> ValueList { get; set; }
}

/// <summary>The authored form, with keys as a list.</summary>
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

    /// <summary>Takes the list's values themselves unless they are to be copied.</summary>
    public KeySetPair(KeyListPair<TKey, TValue> listPair, bool copyList) =>
        (KeySet, ValueList) = ([.. listPair.KeyList], copyList ? [.. listPair.ValueList] : listPair.ValueList);

    public virtual HashSet<TKey> KeySet { get; set; } = [];

    public virtual List<TValue> ValueList { get; set; } = [];
}

/// <summary>Finds values by a set of keys; order and repetitions don't matter.</summary>
public static class KKeySetPairUtility
{
    public static List<KeySetPair<TKey, TValue>> ConvertToKeySetPairList<TKey, TValue>(
        List<KeyListPair<TKey, TValue>> keyListPairList
    ) => keyListPairList.ConvertAll(static pair => new KeySetPair<TKey, TValue>(pair, copyList: true));

    public static bool ContainsKeySet<TKey, TValue>(
        List<KeySetPair<TKey, TValue>> setPairList,
        IEnumerable<TKey> keys
    ) => TryGetKeyGroupValues(setPairList, keys, out _);

    /// <summary>Gives the list of the first matching pair itself, not a copy.</summary>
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
