namespace Vantor;

public static class VMainUtility
{
    /// <summary>The members of a global main group, if there is one of that id.</summary>
    public static List<IMainBehaviour>? GetGlobalList(string id) =>
        MBDataSetDictionaryRegistry<UniqueMainListDataSet>.TryGetGlobalData(id, out var group) ? group.MainList : null;
}
