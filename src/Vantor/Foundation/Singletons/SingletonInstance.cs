namespace Vantor;

/// <summary>
/// Holds the object registered for a type, which may be an interface. Instantiated from a template if a
/// <see cref="SingletonSetup"/> lists one.
/// </summary>
public static class SingletonInstance<T>
    where T : class
{
    private static T? _instance;

    static SingletonInstance() => Runtime.OnReset(() => _instance = null);

    /// <summary>A destroyed object stays registered until it is replaced.</summary>
    public static T? Instance
    {
        get => _instance ??= SingletonSetup.InstantiatePrefabOf(typeof(T))?.GetComponent<T>();
        set => _instance = value;
    }

    public static T? Get() => Instance;
}

public static class SingletonUtility
{
    public static T? Get<T>()
        where T : class => SingletonInstance<T>.Instance;
}
