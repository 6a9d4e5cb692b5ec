namespace Vantor;

/// <summary>Gives text tags to an object that is no main.</summary>
public sealed class TagContainer : Component, ITagContainer
{
    [Serialized]
    private bool _alsoUseTagDefiners;

    [Serialized]
    private List<string> _tagList = [];

    private HashSet<string>? _tags;

    /// <summary>Made at the first look: what is authored later is not seen.</summary>
    public HashSet<string> Tags => _tags ??= Collect(this, _tagList, _alsoUseTagDefiners);

    public bool Contains(string tagValue) => Tags.Contains(tagValue);

    internal static HashSet<string> Collect(Component owner, List<string> tags, bool alsoUseTagDefiners)
    {
        HashSet<string> all = [.. tags];
        if (alsoUseTagDefiners)
            foreach (var definer in owner.GetComponents<TagDefiner>())
                all.Add(definer.Tag);
        return all;
    }
}
