namespace Vantor;

/// <summary>Adds tags to the addressed main.</summary>
public sealed class OrdynOnEnterAddTagsToMain : MonoStateComponent
{
    [Serialized]
    private bool _removeOnExit = true;

    [Serialized]
    private List<GenericKey> _tags = [];

    [Serialized]
    private VantAddressField _mainAddress;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _mainAddress.GetAddressMain(Main)?.SetTags(_tags, true);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (!_removeOnExit)
            return;
        foreach (var tag in _tags)
            _mainAddress.GetAddressMain(Main)?.RemoveTag(tag.ID);
    }
}
