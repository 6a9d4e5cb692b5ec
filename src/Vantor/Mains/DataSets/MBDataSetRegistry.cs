/*
 * Maps each main to its one data set of type T, and holds global data in a single slot and a keyed
 * table. AddData initializes and tracks a data set, so that the main's removal request notifies it
 * and drops the entry. BindTo stores a lookup under another type for a data set that is tracked
 * elsewhere.
 */
namespace Vantor;

/// <summary>Stores the single data set of one type, per main and globally.</summary>
public static class MBDataSetRegistry<T>
    where T : class
{
    public static Dictionary<IMainBehaviour, T> Data { get; } = [];

    private static readonly DataSetRemovals Removals = new(static main => Data.Remove(main));
    private static T? _singularData;

    static MBDataSetRegistry() =>
        Runtime.OnReset(() =>
        {
            Data.Clear();
            GlobalData.Clear();
            Removals.Clear();
            _singularData = null;
        });

    public static Dictionary<IVariableKeyProvider<T>, T> GlobalData { get; } = [];

    public static bool ContainsData(IMainBehaviour main) => Data.ContainsKey(main);

    public static T Get(IMainBehaviour main) =>
        Data.TryGetValue(main, out var data)
            ? data
            : throw new KeyNotFoundException($"{main.Name} has no {typeof(T).Name}.");

    /// <summary>Initializes the data set and installs it, replacing the main's previous one.</summary>
    public static void AddData(IMainBehaviour main, T vraskData)
    {
        // The cast comes first, so a type that isn't an IMBDataSet throws before anything is
        // changed.
        var data = (IMBDataSet)vraskData;
        data.InitializeData(main);
        Data[main] = vraskData;
        var installed = Removals.Of(main);
        var info = new DataSetInfo(null, data, true);
        if (installed.Count == 0)
            main.DataSetInfos.Add(info);
        // The tracked list holds just the latest data set, so that is the one notified on removal.
        installed.Clear();
        installed.Add(info);
    }

    /// <summary>Also registers an already installed data set under this type.</summary>
    public static void BindTo(IMainBehaviour main, object vraskData)
    {
        Data[main] = (T)vraskData;
        // Subscribes to the main's removal request so that this entry is dropped too. The list
        // stays empty, which leaves the notification to the installing registry.
        Removals.Of(main);
    }

    /// <summary>
    /// Replaces the previous single value without initializing it, whereas the overload with a key
    /// throws if the key is taken.
    /// </summary>
    public static void AddGlobalData(T data) => _singularData = data;

    public static T? GetGlobalData() => _singularData;

    public static void AddGlobalData(IVariableKeyProvider<T> key, T data) => GlobalData.Add(key, data);

    public static T GetGlobalData(IVariableKeyProvider<T> key) => GlobalData[key];
}
