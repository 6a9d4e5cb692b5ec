namespace Game;

/// <summary>Plays a director from its start whenever an actor enters.</summary>
public sealed class PlayTimeLineOnEnter : MonoStateComponent
{
    [Serialized]
    private Director _director;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _director.Play();
    }
}
