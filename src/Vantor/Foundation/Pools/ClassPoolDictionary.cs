namespace Vantor;

/// <summary>Initial contents of the pool for one key.</summary>
public record struct ClassPoolInitializeArgs<TKey, T>(TKey Key, int InitialCount, List<T>? AlreadyInstantiatedObjects)
    where T : class, new();

/// <summary>Process-wide registry with one <see cref="ClassPool{TKey,T}"/> per key.</summary>
public static class ClassPoolDictionary<TKey, TPool, T>
    where TKey : notnull
    where TPool : ClassPool<TKey, T>, new()
    where T : class, new()
{
    private static readonly Dictionary<TKey, TPool> Pools = [];

    static ClassPoolDictionary() => Runtime.OnReset(Pools.Clear);

    /// <summary>Creates pools up front. Keys that already have a pool are skipped.</summary>
    public static void Initialize(List<ClassPoolInitializeArgs<TKey, T>> initialKeys)
    {
        foreach (var (key, count, existing) in initialKeys)
            if (!Pools.ContainsKey(key))
                Add(key, existing ?? [], count);
    }

    public static T Retrieve(TKey key) => (Pools.TryGetValue(key, out var pool) ? pool : Add(key, [], 1)).Retrieve();

    public static void Return(TKey key, T? value)
    {
        if (Pools.TryGetValue(key, out var pool))
            pool.Return(value);
    }

    private static TPool Add(TKey key, List<T> existing, int count)
    {
        var pool = new TPool();
        pool.Initialize(key, existing, count);
        Pools.Add(key, pool);
        return pool;
    }
}
