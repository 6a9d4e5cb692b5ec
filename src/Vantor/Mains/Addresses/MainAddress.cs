/*
 * Turns an address type into a main by following links from a context main, such as its user, a
 * relative, or a relative of its user. A missing link gives null, which Find then logs. The
 * AddressType overload maps Transient to Context before casting, since Transient has the value 5,
 * which is UserOfUser in DataSetAddressType.
 */
namespace Vantor;

/// <summary>Resolves an address to a main. An unresolvable address logs an error and returns null.</summary>
internal static class MainAddress
{
    public static IMainBehaviour? Find(
        IMainBehaviour context,
        DataSetAddressType type,
        VantAssetRelationStack? relationStack,
        int userDepth = 0,
        GenericKey? groupTag = null
    )
    {
        // Context and Global both fall through to the context itself; VantDataSetGetter deals with
        // Global before it asks for a main.
        var found = type switch
        {
            DataSetAddressType.ContextUser => User(context),
            DataSetAddressType.ContextRelative => Relative(context, relationStack),
            DataSetAddressType.ContextUserRelative => Relative(User(context), relationStack),
            DataSetAddressType.UserOfUser => UserAtDepth(context, userDepth),
            DataSetAddressType.FinalUser => VMainExtension.GetFinalUser(context),
            DataSetAddressType.FromGroupFirstMember => VMainUtility.GetGlobalList(groupTag?.ID ?? "")?.FirstOrDefault(),
            _ => context,
        };
        if (found is null)
            Log.Error($"{context.Name} has no main at the address {type}.", context);
        return found;
    }

    /// <summary>The values shared by both enums have the same numbers, so they can be cast.</summary>
    public static IMainBehaviour? Find(
        IMainBehaviour context,
        AddressType type,
        VantAssetRelationStack? relationStack
    ) =>
        Find(
            context,
            type == AddressType.Transient ? DataSetAddressType.Context : (DataSetAddressType)type,
            relationStack
        );

    public static IMainBehaviour? User(IMainBehaviour? main) =>
        Alive(main) ? main.TryGetDataSet<VantMainUsedMainDataSet>()?.User : null;

    /// <summary>
    /// Accepts a null main, so that ContextUserRelative can pass on the result of User unchecked.
    /// </summary>
    public static IMainBehaviour? Relative(IMainBehaviour? main, VantAssetRelationStack? relationStack) =>
        Alive(main) && Alive(relationStack)
            ? main.TryGetDataSet<VantRelationDataSet>()?.GetRelativeAtAddress(relationStack.Stack)
            : null;

    private static IMainBehaviour? UserAtDepth(IMainBehaviour context, int depth)
    {
        // A failed lookup logs here, and Find logs again if found is null.
        if (!VMainExtension.GetUserAtDepth(context, depth, out var found, out _))
            Log.Error("Depth not found!", context);
        return found;
    }
}
