namespace Vantor;

/// <summary>Pool of temporary lists. Get one at the start of an operation and return it at the end.</summary>
public static class VListPool<T>
{
    private static readonly CollectionPool<List<T>> Pool = new(static () => [], static list => list.Clear());

    public static List<T> Get() => Pool.Get();

    public static void Return(List<T> list) => Pool.Return(list);
}

/// <summary>Pool of temporary sets.</summary>
public static class VHashSetPool<T>
{
    private static readonly CollectionPool<HashSet<T>> Pool = new(static () => [], static set => set.Clear());

    public static HashSet<T> Get() => Pool.Get();

    public static void Return(HashSet<T> set) => Pool.Return(set);
}

/// <summary>Pool of temporary dictionaries.</summary>
public static class VDictionaryPool<TKey, TValue>
    where TKey : notnull
{
    private static readonly CollectionPool<Dictionary<TKey, TValue>> Pool = new(
        static () => [],
        static map => map.Clear()
    );

    public static Dictionary<TKey, TValue> Get() => Pool.Get();

    public static void Return(Dictionary<TKey, TValue> dictionary) => Pool.Return(dictionary);
}

/// <summary>Pool of temporary arrays of an exact length. Arrays are not cleared between uses.</summary>
public static class VArrayPool<T>
{
    private static readonly Dictionary<int, CollectionPool<T[]>> Pools = [];

    public static T[] Get(int size) => Of(size).Get();

    public static void Return(T[] array) => Of(array.Length).Return(array);

    private static CollectionPool<T[]> Of(int size)
    {
        if (!Pools.TryGetValue(size, out var pool))
            Pools.Add(size, pool = Create(size));
        return pool;
    }

    // Apart from Of, which would otherwise allocate the closure at every call.
    private static CollectionPool<T[]> Create(int size) => new(() => new T[size], static _ => { });
}

/// <summary>Gets and returns a pooled dictionary through the variable that holds it.</summary>
public static class VPoolUtility
{
    public static void AssignDictionary<TKey, TValue>(ref Dictionary<TKey, TValue>? dictionary)
        where TKey : notnull => dictionary = VDictionaryPool<TKey, TValue>.Get();

    public static void ReturnDictionary<TKey, TValue>(ref Dictionary<TKey, TValue>? dictionary)
        where TKey : notnull
    {
        if (dictionary is not null)
            VDictionaryPool<TKey, TValue>.Return(dictionary);
        dictionary = null;
    }
}
