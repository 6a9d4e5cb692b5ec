namespace Vantor;

/// <summary>Lists every event key under the configured resource folders, for tools that let one choose.</summary>
public sealed class EventKeyPath : KeyPathCache<EventKeyPath, ResourceGenericKeyInfo>
{
    private const string PathList = "PathLists/EventKeyPaths";

    /// <summary>In the order of the folders; none when no folders are configured.</summary>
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
