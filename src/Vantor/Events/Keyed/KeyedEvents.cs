namespace Vantor;

/// <summary>
/// Named events and their subscribers, with one table per main and one global table. Each combination of argument types
/// has its own tables. A main's table is removed when the main is destroyed.
/// </summary>
public abstract class KeyedEvents<TForm, TCallback>
    where TCallback : Delegate
{
    private static readonly CallbackList<TCallback> NoSubscribers = new();
    private static readonly Dictionary<string, CallbackList<TCallback>> GlobalTable = [];
    private static readonly Dictionary<IMainBehaviour, Dictionary<string, CallbackList<TCallback>>> MainTables = new(
        ReferenceEqualityComparer.Instance
    );

    static KeyedEvents() =>
        Runtime.OnReset(() =>
        {
            MainTables.Clear();
            GlobalTable.Clear();
        });

    private protected KeyedEvents() { }

    /// <summary>Creates the event without subscribing. Registering does this automatically.</summary>
    public static void Install(string key) => Installed(null, key);

    /// <summary>Like all overloads that take a main, this does nothing if the main is missing.</summary>
    public static void Install(IMainBehaviour? main, string key)
    {
        if (Alive(main))
            Installed(main, key);
    }

    public static void Register(string key, TCallback callback) => Installed(null, key).Add(callback);

    public static void Register(IMainBehaviour? main, string key, TCallback callback)
    {
        if (Alive(main))
            Installed(main, key).Add(callback);
    }

    /// <summary>Removes the most recent registration of an equal callback. The event stays installed.</summary>
    public static void Unregister(string key, TCallback callback) => Subscribers(null, key).Remove(callback);

    public static void Unregister(IMainBehaviour? main, string key, TCallback callback)
    {
        if (main is not null)
            Subscribers(main, key).Remove(callback);
    }

    public static bool ContainsEvent(string key) => GlobalTable.ContainsKey(key);

    public static bool ContainsEvent(IMainBehaviour? main, string key) =>
        main is not null && Table(main)?.ContainsKey(key) == true;

    /// <summary>Removes a global event and all its subscribers.</summary>
    public static void Remove(string key) => GlobalTable.Remove(key);

    /// <summary>
    /// Returns the event's subscribers in the main's table, or in the global table if the main is null.
    /// </summary>
    internal static CallbackList<TCallback> Subscribers(IMainBehaviour? main, string key) =>
        Table(main)?.GetValueOrDefault(key) ?? NoSubscribers;

    internal static CallbackList<TCallback> Installed(IMainBehaviour? main, string key)
    {
        var table = Table(main);
        if (table is null)
        {
            MainTables.Add(main!, table = []);
            main!.requestRemoveData += DropMain;
        }
        if (!table.TryGetValue(key, out var subscribers))
            table.Add(key, subscribers = new());
        return subscribers;
    }

    private static Dictionary<string, CallbackList<TCallback>>? Table(IMainBehaviour? main) =>
        main is null ? GlobalTable : MainTables.GetValueOrDefault(main);

    private static void DropMain(IMainBehaviour main)
    {
        MainTables.Remove(main);
        main.requestRemoveData -= DropMain;
    }
}
