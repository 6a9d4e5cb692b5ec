namespace Game;

/// <summary>A disable that adds tags to its user, and takes others away, for as long as it lasts.</summary>
public abstract class GenericDisableState : BaseDisableState
{
    [Serialized]
    private List<GenericKey> _disableTags = [];

    /// <summary>The user has all of them afterward, also those it lacked before.</summary>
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
