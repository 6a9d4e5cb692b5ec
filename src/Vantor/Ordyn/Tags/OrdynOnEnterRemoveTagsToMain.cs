namespace Vantor;

/// <summary>Removes tags from its main.</summary>
public sealed class OrdynOnEnterRemoveTagsToMain : MonoStateComponent
{
    /// <summary>Adds all listed tags, also those that the main never had.</summary>
    [Serialized]
    private bool _addOnExit = true;

    [Serialized]
    private List<GenericKey> _tags = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Main.SetTags(_tags, false);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (!_addOnExit)
            return;
        foreach (var tag in _tags)
            Main.AddTag(tag.ID);
    }
}
