namespace Game;

/// <summary>The door through which the player comes in; content calls it.</summary>
public sealed class LevelEntryDoor : Component
{
    [Serialized]
    public Animator DoorAnim;

    static LevelEntryDoor() => Runtime.OnReset(() => instance = null);

    /// <summary>The first one of the level.</summary>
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
