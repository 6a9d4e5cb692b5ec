namespace Vantor;

/// <summary>Tag comparisons that don't allocate, for code that runs on every contact or poll.</summary>
public static class TagTests
{
    public static bool ContainsID(this List<GenericKey> keys, string id)
    {
        foreach (var key in keys)
            if (key.ID == id)
                return true;
        return false;
    }

    public static bool HasAnyTag(this ITagContainer container, List<GenericKey> keys)
    {
        foreach (var key in keys)
            if (container.Tags.Contains(key.ID))
                return true;
        return false;
    }

    public static bool HasAnyTag(this ITagContainer container, List<string> tags)
    {
        foreach (var tag in tags)
            if (container.Tags.Contains(tag))
                return true;
        return false;
    }

    public static bool HasAllTags(this ITagContainer container, List<GenericKey> keys)
    {
        foreach (var key in keys)
            if (!container.Tags.Contains(key.ID))
                return false;
        return true;
    }

    /// <summary>True if the container has one of the allowed tags, or if the list is empty.</summary>
    public static bool Admits(this ListHashSet<string>? allowed, ITagContainer? container)
    {
        if (allowed is not { Count: > 0 })
            return true;
        if (container is null)
            return false;
        foreach (var tag in allowed)
            if (container.Tags.Contains(tag))
                return true;
        return false;
    }
}
