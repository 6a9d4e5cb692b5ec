namespace Vantor;

/// <summary>A key and the resource path it was loaded from.</summary>
public record struct ResourceGenericKeyInfo(GenericKey Key, string Path);

/// <summary>A key, its resource path and the name of the type it was looked up for.</summary>
public record struct ResourceNameGenericKeyInfo(string TypeName, GenericKey Key, string Path);

/// <summary>Caches the keys found under the configured resource paths until another key is loaded.</summary>
/// <typeparam name="TCache">The derived type, so that each cache has its own static state.</typeparam>
public abstract class KeyPathCache<TCache, TInfo>
{
    private static bool _isInit;

    static KeyPathCache() =>
        Runtime.OnReset(() =>
        {
            _isInit = false;
            SetRequireUpdate(null);
        });

    /// <summary>True when the cache is stale and must be rebuilt.</summary>
    public static bool RequireUpdate { get; private set; } = true;

    public static IReadOnlyList<TInfo> Keys { get; private set; } = [];

    public static Dictionary<Type, IEnumerable<GenericKey>> TypeToKeyDictionary { get; private set; } = [];

    public static StringListConfig? PathListConfig { get; private set; }

    /// <summary>Call before reading <see cref="RequireUpdate"/>.</summary>
    public static void InitIfNot()
    {
        if (_isInit)
            return;
        _isInit = true;
        GenericKey.onCreate += SetRequireUpdate;
        GenericKey.onDestroy += SetRequireUpdate;
        RequireUpdate = true;
    }

    public static void SetRequireUpdate(GenericKey? key)
    {
        TypeToKeyDictionary = [];
        RequireUpdate = true;
    }

    public static void Update(IReadOnlyList<TInfo> keys, StringListConfig pathListConfig)
    {
        (Keys, PathListConfig) = (keys, pathListConfig);
        RequireUpdate = false;
    }
}

public sealed class GenericKeyPath : KeyPathCache<GenericKeyPath, ResourceGenericKeyInfo>;

public sealed class NameGenericKeyPath : KeyPathCache<NameGenericKeyPath, ResourceNameGenericKeyInfo>;
