namespace Vantor;

public static class VMainUtility
{
    /// <summary>Returns the members of the global main group with this ID, or null if there is no such group.</summary>
    public static List<IMainBehaviour>? GetGlobalList(string id) =>
        MBDataSetDictionaryRegistry<UniqueMainListDataSet>.TryGetGlobalData(id, out var group) ? group.MainList : null;
}
