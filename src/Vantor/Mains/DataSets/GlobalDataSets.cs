/*
 * Forwards to the registries' global stores. Without an ID, a type has one slot that reads as null
 * until set; with an ID, an unknown one throws.
 */
namespace Vantor;

/// <summary>Data sets that do not belong to a main.</summary>
public static class GlobalDataSets
{
    public static T? GetDataSet<T>()
        where T : class => MBDataSetRegistry<T>.GetGlobalData();

    public static T GetDataSet<T>(string id)
        where T : class => MBDataSetDictionaryRegistry<T>.GetGlobalData(id);

    public static void SetDataSet<T>(T data)
        where T : class => MBDataSetRegistry<T>.AddGlobalData(data);

    public static void SetDataSet<T>(string id, T data)
        where T : class => MBDataSetDictionaryRegistry<T>.SetGlobalData(id, data);
}
