namespace Vantor;

/// <summary>A key and the resource path that it was found under.</summary>
public record struct ResourceGenericKeyInfo(GenericKey Key, string Path);

/// <summary>As above, with the name of the type that the key was looked up for.</summary>
public record struct ResourceNameGenericKeyInfo(string TypeName, GenericKey Key, string Path);

/// <summary>Remembers the keys found under configured resource paths until another key is loaded.</summary>
/// <typeparam name="TCache">The cache itself: each remembers keys of its own.</typeparam>
public abstract class KeyPathCache<TCache, TInfo>
{
    private static bool _isInit;

    static KeyPathCache() =>
        Runtime.OnReset(() =>
        {
            _isInit = false;
            SetRequireUpdate(null);
        });

    /// <summary>Whether the next user has to gather the keys anew.</summary>
    public static bool RequireUpdate { get; private set; } = true;

    public static IReadOnlyList<TInfo> Keys { get; private set; } = [];

    public static Dictionary<Type, IEnumerable<GenericKey>> TypeToKeyDictionary { get; private set; } = [];

    public static StringListConfig? PathListConfig { get; private set; }

    /// <summary>To be called before <see cref="RequireUpdate"/> is read.</summary>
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
