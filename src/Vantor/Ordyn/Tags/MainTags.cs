namespace Vantor;

/// <summary>Operations on a main with a list of authored tags.</summary>
public static class MainTags
{
    /// <summary>Adds or removes each tag; tags already in that state raise no event.</summary>
    public static void SetTags(this IMainBehaviour main, List<GenericKey> tags, bool present)
    {
        foreach (var tag in tags)
            main.ModifyFlagTag(tag.ID, present);
    }

    /// <summary>False for an empty list.</summary>
    public static bool HasAnyTag(this IMainBehaviour main, List<GenericKey> tags)
    {
        foreach (var tag in tags)
            if (main.ContainsTag(tag.ID))
                return true;
        return false;
    }

    /// <summary>The filter of area effects. An empty <paramref name="any"/> list matches no main.</summary>
    public static bool PassesTags(
        this IMainBehaviour main,
        List<GenericKey> any,
        List<GenericKey> none,
        List<GenericKey> all
    )
    {
        foreach (var tag in all)
            if (!main.ContainsTag(tag.ID))
                return false;
        return main.HasAnyTag(any) && !main.HasAnyTag(none);
    }
}
