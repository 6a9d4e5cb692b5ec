/*
 * Keeps a table from main to key to data set for each type T, plus a separate global table.
 * Installing initializes the data sets and records them in Removals, which calls their
 * OnRemoveData and then drops the main's whole table when the main requests removal. BindTo
 * instead adds a second way to look up a data set that another registry has installed and tracks.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Stores the keyed data sets of one type, per main and globally.</summary>
public static class MBDataSetDictionaryRegistry<T>
    where T : class
{
    public static Dictionary<IMainBehaviour, Dictionary<string, T>> Data { get; } = [];

    private static readonly DataSetRemovals Removals = new(static main => Data.Remove(main));

    /// <summary>
    /// The tables are static and outlive a play session, so a reset empties them. It does so
    /// without calling OnRemoveData.
    /// </summary>
    static MBDataSetDictionaryRegistry() =>
        Runtime.OnReset(() =>
        {
            Data.Clear();
            GlobalData.Clear();
            Removals.Clear();
        });

    public static Dictionary<string, T> GlobalData { get; } = [];

    public static bool ContainsData(IMainBehaviour main) => Data.ContainsKey(main);

    public static bool ContainsGlobalData(string key) => GlobalData.ContainsKey(key);

    public static T Get(IMainBehaviour main, string key) =>
        Data.TryGetValue(main, out var table) && table.TryGetValue(key, out var data)
            ? data
            : throw new KeyNotFoundException($"{main.Name} has no {typeof(T).Name} under \"{key}\".");

    /// <summary>Installs a whole dictionary. Throws if the main already has one.</summary>
    public static void AddData(IMainBehaviour main, Dictionary<string, T> vraskDataDict)
    {
        if (Data.ContainsKey(main))
            throw new ArgumentException($"{main.Name} already has a dictionary of {typeof(T).Name}.");
        // Initialization comes before the table is stored, so if one data set throws here, the
        // main still has no dictionary of this type.
        foreach (var data in vraskDataDict.Values)
            ((IMBDataSet)data).InitializeData(main);
        Data.Add(main, vraskDataDict);
        var installed = Removals.Of(main);
        foreach (var (key, data) in vraskDataDict)
            installed.Add(new(key, (IMBDataSet)data, false));
    }

    /// <summary>Adds a data set to the main's existing dictionary.</summary>
    public static void AddDataElement(IMainBehaviour main, string key, T data)
    {
        // Requires an existing dictionary, since the indexer throws without one. TryAdd rejects a
        // duplicate key before the data set is initialized, and the new entry can already be
        // looked up during its initialization.
        if (!Data[main].TryAdd(key, data))
            throw new ArgumentException($"{main.Name} already has a {typeof(T).Name} under \"{key}\".");
        var info = new DataSetInfo(key, (IMBDataSet)data, false);
        info.DataSet.InitializeData(main);
        main.DataSetInfos.Add(info);
        Removals.Of(main).Add(info);
    }

    /// <summary>Adds a data set, creating the dictionary if needed.</summary>
    public static void AddOrCreate(IMainBehaviour main, string key, T data)
    {
        if (ContainsData(main))
            AddDataElement(main, key, data);
        else
            AddData(main, new() { [key] = data });
    }

    /// <summary>Also registers an already installed data set under this type.</summary>
    public static void BindTo(IMainBehaviour main, object vraskData, string id)
    {
        if (!Data.TryGetValue(main, out var table))
            Data[main] = table = [];
        // Called for its subscription, so that the table is dropped with the main. No info is
        // added, because the registry that installed the data set already notifies it, and a
        // second info would call OnRemoveData twice.
        Removals.Of(main);
        table.Add(id, (T)vraskData);
    }

    /// <summary>
    /// Replaces an existing entry and doesn't initialize the data, unlike CreateGlobalData, which
    /// initializes it with a null main and throws on a duplicate key.
    /// </summary>
    public static void SetGlobalData(string key, T data) => GlobalData[key] = data;

    public static T CreateGlobalData(string key, T value)
    {
        ((IMBDataSet)value).InitializeData(null);
        GlobalData.Add(key, value);
        return value;
    }

    public static T GetGlobalData(string key) => GlobalData[key];

    public static bool TryGetGlobalData(string key, [MaybeNullWhen(false)] out T value) =>
        GlobalData.TryGetValue(key, out value);
}
