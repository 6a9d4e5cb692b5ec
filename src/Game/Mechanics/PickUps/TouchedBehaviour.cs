namespace Game;

/// <summary>Waits for a suitable main to touch its trigger, then acts in each frame in which a ray toward it hits something.</summary>
public abstract class TouchedBehaviour : DirezizGameModeBehaviour, ITriggerEnter
{
    private const float RayLength = 500;

    /// <summary>Engine tags of the colliders that count.</summary>
    [Serialized, TagName]
    private List<string> _checkTransformTags = [];

    /// <summary>The collider's main needs one of these tags.</summary>
    [Serialized]
    private List<GenericKey> _checkMainTags = [];

    /// <summary>The ray toward the collider must hit one of these layers.</summary>
    [Serialized]
    private LayerMask _raycastMask;

    private readonly Action _update;
    private Transform? _target;

    protected TouchedBehaviour() => _update = Update;

    protected abstract bool IsDone { get; }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        StaticUpdater.onUpdate -= _update;
        StaticUpdater.onUpdate += _update;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        StaticUpdater.onUpdate -= _update;
    }

    public void TriggerEnter(Contact contact)
    {
        var other = contact.Other;
        if (
            !_checkTransformTags.Contains(other.SceneObject.Tag) || other.GetComponent<IMainBehaviour>() is not { } main
        )
            return;
        if (!main.HasAnyTag(_checkMainTags))
            return;
        _target = other.Transform;
        OnTouched(main);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StaticUpdater.onUpdate -= _update;
    }

    protected virtual void OnTouched(IMainBehaviour main) { }

    protected abstract void Act();

    private void Update()
    {
        if (IsDone || !Alive(_target))
            return;
        if (Physics.Raycast(Transform.Position, _target.Position - Transform.Position, RayLength, _raycastMask))
            Act();
    }
}
