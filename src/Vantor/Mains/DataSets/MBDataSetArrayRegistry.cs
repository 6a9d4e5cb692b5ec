using System.Globalization;

namespace Vantor;

/// <summary>Stores each main's indexed data sets of one type, in installation order.</summary>
public static class MBDataSetArrayRegistry<T>
    where T : class
{
    public static Dictionary<IMainBehaviour, T[]> Data { get; } = [];

    private static readonly DataSetRemovals Removals = new(static main => Data.Remove(main));

    static MBDataSetArrayRegistry() =>
        Runtime.OnReset(() =>
        {
            Data.Clear();
            Removals.Clear();
        });

    public static bool ContainsData(IMainBehaviour main) => Data.ContainsKey(main);

    public static T Get(IMainBehaviour main, int index) =>
        Data.TryGetValue(main, out var all) && (uint)index < (uint)all.Length
            ? all[index]
            : throw new KeyNotFoundException($"{main.Name} has no {typeof(T).Name} at {index}.");

    /// <summary>Installs a whole array. Throws if the main already has one.</summary>
    public static void AddData(IMainBehaviour main, T[] dataArray)
    {
        if (Data.ContainsKey(main))
            throw new ArgumentException($"{main.Name} already has an array of {typeof(T).Name}.");
        foreach (var data in dataArray)
            ((IMBDataSet)data).InitializeData(main);
        Data.Add(main, dataArray);
        for (var i = 0; i < dataArray.Length; i++)
            Removals.Of(main).Add(Info(i, dataArray[i]));
    }

    /// <summary>Appends a data set to the main's existing array.</summary>
    public static void AddDataElement(IMainBehaviour main, T data)
    {
        var info = Info(Data[main].Length, data);
        info.DataSet.InitializeData(main);
        main.DataSetInfos.Add(info);
        Removals.Of(main).Add(info);
        Data[main] = [.. Data[main], data];
    }

    /// <summary>Appends a data set, creating the array if needed.</summary>
    public static void AddOrCreate(IMainBehaviour main, T data)
    {
        if (ContainsData(main))
            AddDataElement(main, data);
        else
            AddData(main, [data]);
    }

    private static DataSetInfo Info(int index, T data) =>
        new(index.ToString(CultureInfo.InvariantCulture), (IMBDataSet)data, false);
}
