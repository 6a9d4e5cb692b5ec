namespace Vantor;

/// <summary>Reports each actor in a trigger once. Exiting the state clears them without raising exit events.</summary>
public sealed class ActorDetectorState : MonoStateComponent, IActorDetector
{
    [Serialized]
    private string _identifier = "";

    /// <summary>Enables the trigger's collider on entry and disables it on exit.</summary>
    [Serialized]
    private bool _handlesCollider = true;

    /// <summary>Defaults to the detector on this object.</summary>
    [Serialized]
    private BaseTriggerDetector? _triggerDetector;

    /// <summary>Engine tags of the colliders that count.</summary>
    [Serialized, TagName]
    private List<string> _allowedTagList = [];

    private readonly TriggerOccupants<IActor> _occupants;
    private readonly Dictionary<Collider, SceneObjectEvents> _watched = [];
    private readonly Action<SceneObject> _drop;

    public ActorDetectorState()
    {
        _occupants = new(
            actor => onUniqueEnter?.Invoke(actor),
            actor => onUniqueExit?.Invoke(actor),
            () => onFirstEnter?.Invoke(),
            () => onLastExit?.Invoke(),
            (actor, isEmpty) => onFocusedActorChanged?.Invoke(actor, isEmpty),
            (_, collider) => Unwatch(collider)
        );
        _drop = OnEnteredObjectGone;
    }

    /// <summary>Raised for every collider that enters while exactly one actor is inside.</summary>
    public event Action? onFirstEnter;
    public event Action? onLastExit;
    public event Action<IActor>? onUniqueEnter;
    public event Action<IActor>? onUniqueExit;

    /// <summary>The flag is true when no actor is focused any more.</summary>
    public event Action<IActor?, bool>? onFocusedActorChanged;

    public string Identifier => _identifier;

    public List<IActor> DetectedActors => _occupants.Owners;

    /// <summary>The actor inside that arrived first.</summary>
    public IActor? FocusedActor => _occupants.Focus;

    public bool HasFocusedActor => FocusedActor is not null;

    public bool IsInitialized { get; private set; }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        if (!IsInitialized)
        {
            _triggerDetector ??= GetComponent<BaseTriggerDetector>();
            SetColliderEnabled(false);
            IsInitialized = true;
        }
        this.SubscribeColliders(_triggerDetector, (s, other) => s.OnEnter(other), (s, other) => s.OnExit(other));
        SetColliderEnabled(true);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        SetColliderEnabled(false);
        _occupants.Clear();
    }

    private void SetColliderEnabled(bool isEnabled)
    {
        if (_handlesCollider)
            _triggerDetector?.Collider?.Enabled = isEnabled;
    }

    private IActor? ActorOf(Collider other) =>
        _allowedTagList.Contains(other.SceneObject.Tag) ? other.GetPointedRootTransform().GetActor() : null;

    private void OnEnter(Collider other)
    {
        if (ActorOf(other) is not { } actor)
            return;
        var root = other.GetPointedRootTransform();
        // A handler may have deactivated the object at its first contact, with others to follow.
        if (!root.SceneObject.ActiveInHierarchy)
            return;
        if (!root.TryGetComponent<SceneObjectEvents>(out var events))
            Log.Info(TriggerDetectorList.MissingEvents, root);
        else if (_watched.TryAdd(other, events))
        {
            events.onDestroy += _drop;
            events.onDisable += _drop;
            _occupants.Enter(actor, other);
        }
    }

    private void OnExit(Collider other)
    {
        if (ActorOf(other) is { } actor)
            _occupants.Exit(actor, other);
    }

    /// <summary>An object that is destroyed or deactivated, as in its pool, raises no trigger exit.</summary>
    private void OnEnteredObjectGone(SceneObject root)
    {
        if (root.GetActor() is { } actor)
            _occupants.Drop(actor);
    }

    private void Unwatch(Collider collider)
    {
        if (!_watched.Remove(collider, out var events))
            return;
        events.onDestroy -= _drop;
        events.onDisable -= _drop;
    }
}
