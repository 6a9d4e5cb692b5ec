namespace Vantor;

/// <summary>Lists the event keys in the configured resource folders, for pickers in tools.</summary>
public sealed class EventKeyPath : KeyPathCache<EventKeyPath, ResourceGenericKeyInfo>
{
    private const string PathList = "PathLists/EventKeyPaths";

    /// <summary>Returns the keys in folder order, or null if no folders are configured.</summary>
    public static IReadOnlyList<ResourceGenericKeyInfo>? GetAllResourceKeys()
    {
        InitIfNot();
        if (!RequireUpdate)
            return Keys;
        if (Resources.Load<StringListConfig>(PathList) is not { } paths)
            return null;
        Update(
            [
                .. from path in paths.List
                from key in Resources.LoadAll<OrdynEventKey>(path)
                select new ResourceGenericKeyInfo(key, path),
            ],
            paths
        );
        return Keys;
    }
}
