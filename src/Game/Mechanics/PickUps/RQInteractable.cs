namespace Game;

/// <summary>Plays a clip and runs authored calls the first time it is touched.</summary>
public sealed class RQInteractable : TouchedBehaviour
{
    [Serialized]
    private EngineEvent _onInteract = new();

    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private AnimationClip _clip;

    private bool _interacted;

    protected override bool IsDone => _interacted;

    public void Interact()
    {
        _interacted = true;
        _clipster.Play(_clip);
        _onInteract.Invoke();
    }

    /// <summary>A handler for trying out the wiring in content.</summary>
    public void Testing() => Log.Info("interact testing", this);

    protected override void Act() => Interact();
}
