namespace Game;

/// <summary>A disable that adds some tags to its user and removes others while it lasts.</summary>
public abstract class GenericDisableState : BaseDisableState
{
    [Serialized]
    private List<GenericKey> _disableTags = [];

    /// <summary>All of them are added when the disable ends, including those that the user lacked before.</summary>
    [Serialized]
    private List<GenericKey> _removedTagsWhileDisabled = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        User.SetTags(_disableTags, true);
        User.SetTags(_removedTagsWhileDisabled, false);
        OnDisableBegin();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
        OnDisableEnd();
        User.SetTags(_removedTagsWhileDisabled, true);
        User.SetTags(_disableTags, false);
    }

    protected abstract void OnDisableBegin();

    protected abstract void OnDisableEnd();
}
