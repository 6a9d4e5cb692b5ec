namespace Game;

/// <summary>The level's entry door, operated by event bindings in content.</summary>
public sealed class LevelEntryDoor : Component
{
    [Serialized]
    public Animator DoorAnim;

    static LevelEntryDoor() => Runtime.OnReset(() => instance = null);

    /// <summary>The first one created in the level.</summary>
    public static LevelEntryDoor? instance { get; private set; }

    public void OpenEntryDoor() => DoorAnim.SetTrigger("Open");

    public void CloseEntryDoor() => DoorAnim.SetTrigger("Close");

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!Alive(instance))
            instance = this;
    }

    protected override void WhenDestroyed()
    {
        if (instance == this)
            instance = null;
        base.WhenDestroyed();
    }
}
