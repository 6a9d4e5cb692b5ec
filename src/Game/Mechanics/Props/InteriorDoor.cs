namespace Game;

/// <summary>A door that level content opens.</summary>
public sealed class InteriorDoor : Component
{
    /// <summary>Receives the trigger "OpenDoor".</summary>
    [Serialized]
    private Animator anim;

    public void OpenDoor() => anim.SetTrigger("OpenDoor");
}
