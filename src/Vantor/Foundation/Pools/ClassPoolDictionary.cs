namespace Vantor;

/// <summary>What a key's pool starts with.</summary>
public record struct ClassPoolInitializeArgs<TKey, T>(TKey Key, int InitialCount, List<T>? AlreadyInstantiatedObjects)
    where T : class, new();

/// <summary>One <see cref="ClassPool{TKey,T}"/> for each key, for the whole process.</summary>
public static class ClassPoolDictionary<TKey, TPool, T>
    where TKey : notnull
    where TPool : ClassPool<TKey, T>, new()
    where T : class, new()
{
    private static readonly Dictionary<TKey, TPool> Pools = [];

    static ClassPoolDictionary() => Runtime.OnReset(Pools.Clear);

    /// <summary>Makes pools beforehand; a key that has one keeps it.</summary>
    public static void Initialize(List<ClassPoolInitializeArgs<TKey, T>> initialKeys)
    {
        foreach (var (key, count, already) in initialKeys)
            if (!Pools.ContainsKey(key))
                Add(key, already ?? [], count);
    }

    public static T Retrieve(TKey key) => (Pools.TryGetValue(key, out var pool) ? pool : Add(key, [], 1)).Retrieve();

    public static void Return(TKey key, T? value)
    {
        if (Pools.TryGetValue(key, out var pool))
            pool.Return(value);
    }

    private static TPool Add(TKey key, List<T> already, int count)
    {
        var pool = new TPool();
        pool.Initialize(key, already, count);
        Pools.Add(key, pool);
        return pool;
    }
}
