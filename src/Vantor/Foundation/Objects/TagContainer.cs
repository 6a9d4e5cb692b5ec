namespace Vantor;

/// <summary>Adds string tags to an object that is not a main.</summary>
public sealed class TagContainer : Component, ITagContainer
{
    /// <summary>Also includes the tags of the <see cref="TagDefiner"/> components on this object.</summary>
    [Serialized]
    private bool _alsoUseTagDefiners;

    [Serialized]
    private List<string> _tagList = [];

    private HashSet<string>? _tags;

    /// <summary>Built on first access; later changes to the authored tags are ignored.</summary>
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
