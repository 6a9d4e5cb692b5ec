namespace Vantor;

/// <summary>Direct requests to a main's runner.</summary>
public static class OrdynExtensions
{
    /// <summary>The ID under which a runner records the object's main.</summary>
    public static string PoolID(this SceneObject prefab) =>
        prefab.GetComponent<GOPoolMember>()?.PrefabID ?? prefab.Name;

    /// <summary>
    /// The slots that the object's main requests; null if there is no such main or it has no occupier data.
    /// </summary>
    public static OrdynSlotOccupierDataSet? SlotOccupier(this SceneObject? prefab)
    {
        var main = prefab?.GetComponent<IMainBehaviour>();
        if (prefab is { IsTemplate: true })
            main?.PreparePrefabData();
        return main?.TryGetDataSet<OrdynSlotOccupierDataSet>();
    }

    /// <summary>Returns the started main, or null when the start was refused.</summary>
    public static IMainBehaviour? StartUsedMain(
        this IMainBehaviour main,
        SceneObject prefab,
        string requestID = "",
        bool doNotParentToUser = false,
        List<RelationKey>? usedToUserRelations = null,
        List<RelationKey>? userToUsedRelations = null
    )
    {
        Runner(main)
            .RequestStartMain(
                new(requestID, prefab.PoolID(), prefab, doNotParentToUser, userToUsedRelations, usedToUserRelations),
                out var started
            );
        return started;
    }

    public static void CancelUsedMainByID(
        this IMainBehaviour main,
        string usedMainID,
        int mainIndex = 0,
        string requestID = ""
    ) => Runner(main).RequestCancelMain(new(requestID, usedMainID, mainIndex));

    public static void CancelUsedMainByPrefab(
        this IMainBehaviour main,
        SceneObject prefab,
        int mainIndex = 0,
        string requestID = ""
    ) => main.CancelUsedMainByID(prefab.PoolID(), mainIndex, requestID);

    public static void CancelUsedMainByInstance(this IMainBehaviour main, SceneObject instance, string requestID = "")
    {
        var id = instance.PoolID();
        if (Runner(main).RunningDictionary.Dictionary.TryGetValue(id, out var instances))
            main.CancelUsedMainByID(id, instances.IndexOf(instance.GetComponent<IMainBehaviour>()!), requestID);
    }

    private static OrdynDelegatedMainRunnerDataSet Runner(IMainBehaviour main) =>
        main.GetDataSet<OrdynDelegatedMainRunnerDataSet>();
}
