/*
 * Treats a dictionary of collections as a multi-value map, and adds shortcuts for pairs and for
 * visiting or removing entries by value. The AddOrCreate overloads share Collection, which creates
 * a missing collection, and the DecreaseOrRemove overloads share Decrease, which drops a key once
 * its collection is empty. As long as changes go through these methods, a key that is present has
 * at least one value.
 */
namespace Vantor;

/// <summary>Extensions for multi-value dictionaries and for filling dictionaries from pairs.</summary>
public static class KDictionaryExtension
{
    /// <summary>
    /// A list keeps duplicates: a value added twice under a key takes two DecreaseOrRemove calls
    /// before the key goes.
    /// </summary>
    public static void AddOrCreate<TKey, TValue>(this Dictionary<TKey, List<TValue>> dictionary, TKey key, TValue value)
        where TKey : notnull => Collection(dictionary, key).Add(value);

    /// <summary>
    /// A set ignores a value it already holds, so one DecreaseOrRemove undoes any number of equal
    /// adds.
    /// </summary>
    public static void AddOrCreate<TKey, TValue>(
        this Dictionary<TKey, HashSet<TValue>> dictionary,
        TKey key,
        TValue value
    )
        where TKey : notnull => Collection(dictionary, key).Add(value);

    public static void AddOrCreate<TKey, TValue>(
        this Dictionary<TKey, ListHashSet<TValue>> dictionary,
        TKey key,
        TValue value
    )
        where TKey : notnull => Collection(dictionary, key).Add(value);

    /// <summary>Removes the value from the key's list, and removes the key once its list is empty.</summary>
    public static void DecreaseOrRemove<TKey, TValue>(
        this Dictionary<TKey, List<TValue>> dictionary,
        TKey key,
        TValue value
    )
        where TKey : notnull => Decrease<TKey, List<TValue>, TValue>(dictionary, key, value);

    public static void DecreaseOrRemove<TKey, TValue>(
        this Dictionary<TKey, HashSet<TValue>> dictionary,
        TKey key,
        TValue value
    )
        where TKey : notnull => Decrease<TKey, HashSet<TValue>, TValue>(dictionary, key, value);

    public static bool NotContainsKey<TKey, TValue>(this Dictionary<TKey, TValue> dictionary, TKey key)
        where TKey : notnull => !dictionary.ContainsKey(key);

    /// <summary>
    /// Throws when the key exists, whereas TryAdd keeps the old value and returns false.
    /// </summary>
    public static void Add<TKey, TValue>(this Dictionary<TKey, TValue> dictionary, Pair<TKey, TValue> pair)
        where TKey : notnull => dictionary.Add(pair.Key, pair.Value);

    public static bool TryAdd<TKey, TValue>(this Dictionary<TKey, TValue> dictionary, Pair<TKey, TValue> pair)
        where TKey : notnull => dictionary.TryAdd(pair.Key, pair.Value);

    public static bool TryAddPair<TKey, TValue>(
        this Dictionary<TKey, TValue> dictionary,
        IDictionaryPairProvider<TKey, TValue> provider
    )
        where TKey : notnull => dictionary.TryAdd(provider.DictionaryKey, provider.DictionaryValue);

    /// <summary>
    /// Only the provider's key counts: the entry goes even if its stored value differs from the
    /// provider's.
    /// </summary>
    public static bool TryRemovePair<TKey, TValue>(
        this Dictionary<TKey, TValue> dictionary,
        IDictionaryPairProvider<TKey, TValue> provider
    )
        where TKey : notnull => dictionary.Remove(provider.DictionaryKey);

    /// <summary>For duplicate keys, the first provider wins.</summary>
    public static void InsertListToDictionary<TKey, TValue>(
        this Dictionary<TKey, TValue> dictionary,
        IEnumerable<IDictionaryPairProvider<TKey, TValue>> providers
    )
        where TKey : notnull
    {
        foreach (var provider in providers)
            dictionary.TryAddPair(provider);
    }

    public static void DoIfValue<TKey, TValue>(
        this Dictionary<TKey, TValue> dictionary,
        Func<TValue, bool> valuePredicate,
        Action<TKey, TValue>? action
    )
        where TKey : notnull
    {
        // An action that adds a key makes the enumeration throw on its next step.
        foreach (var (key, value) in dictionary)
        {
            if (valuePredicate(value))
                action?.Invoke(key, value);
        }
    }

    public static void RemoveWithValues<TKey, TValue>(
        this Dictionary<TKey, TValue> dictionary,
        Func<TValue, bool> valuePredicate
    )
        where TKey : notnull
    {
        // ToArray completes the search before the first removal, so the dictionary is not changed
        // while the query still reads it.
        foreach (var key in dictionary.Where(pair => valuePredicate(pair.Value)).Select(pair => pair.Key).ToArray())
            dictionary.Remove(key);
    }

    /// <summary>
    /// A new collection is stored before it is returned, so what the caller adds to it ends up in
    /// the dictionary.
    /// </summary>
    private static TCollection Collection<TKey, TCollection>(Dictionary<TKey, TCollection> dictionary, TKey key)
        where TKey : notnull
        where TCollection : new()
    {
        if (!dictionary.TryGetValue(key, out var collection))
            dictionary.Add(key, collection = new TCollection());
        return collection;
    }

    private static void Decrease<TKey, TCollection, TValue>(
        Dictionary<TKey, TCollection> dictionary,
        TKey key,
        TValue value
    )
        where TKey : notnull
        where TCollection : ICollection<TValue>
    {
        if (!dictionary.TryGetValue(key, out var collection))
            return;
        // Removing 3 from [3, 3] leaves [3] and the key stays; removing it again drops the key. A
        // value that is not in the collection changes nothing, unless the collection was already
        // empty, in which case the key goes.
        collection.Remove(value);
        if (collection.Count == 0)
            dictionary.Remove(key);
    }
}
