namespace Vantor;

/// <summary>
/// Groups the colliders in a trigger by the root object that they point to, and reports each object once.
/// An object needs <see cref="SceneObjectEvents"/>, so that it also exits when it is deactivated or destroyed.
/// </summary>
public sealed class TriggerDetectorList : Component
{
    internal const string MissingEvents = "Tag check passed but object doesn't have sceneobject events";

    /// <summary>A free-form name that identifies this list.</summary>
    [Serialized]
    private string _identifier = "";

    /// <summary>Keeps the detector's collider disabled while the list is not running.</summary>
    [Serialized]
    private bool _handlesCollider = true;

    /// <summary>Defaults to the detector on this object.</summary>
    [Serialized]
    private BaseTriggerDetector? _triggerDetector;

    /// <summary>Engine tags of the colliders that count; an empty list accepts all.</summary>
    [Serialized, TagName]
    private List<string> _allowedTagList = [];

    [Serialized]
    private List<TriggerDetectorListFilter> _extraFilters = [];

    private readonly TriggerOccupants<SceneObject> _occupants;
    private readonly Action<SceneObject> _drop;
    private readonly Action<IColliderHandler> _exitAll;

    public TriggerDetectorList()
    {
        _occupants = new(
            root => onUniqueEnter?.Invoke(root),
            root => onUniqueExit?.Invoke(root),
            () => onFirstEnter?.Invoke(),
            () => onLastExit?.Invoke(),
            (root, isEmpty) => onFocusedObjectChanged?.Invoke(root, isEmpty),
            Unwatch
        );
        _drop = root => _occupants.Drop(root, onColliderExitAccepted);
        _exitAll = ExitAll;
    }

    /// <summary>Raised for every collider that enters while exactly one object is inside.</summary>
    public event Action? onFirstEnter;
    public event Action? onLastExit;
    public event Action<SceneObject>? onUniqueEnter;
    public event Action<SceneObject>? onUniqueExit;

    /// <summary>Stopping clears all objects without raising their exit events.</summary>
    public event Action? onStop;
    public event Action<SceneObject, Collider>? onColliderEnterAccepted;
    public event Action<SceneObject, Collider>? onColliderExitAccepted;

    /// <summary>The flag is true when no object is focused any more.</summary>
    public event Action<SceneObject?, bool>? onFocusedObjectChanged;

    public string Identifier => _identifier;

    public BaseTriggerDetector TriggerDetector => _triggerDetector ??= GetComponent<BaseTriggerDetector>()!;

    public Dictionary<SceneObject, List<Collider>> DetectionDictionary => _occupants.Colliders;

    public List<SceneObject> DetectedObjects => _occupants.Owners;

    /// <summary>The object inside that arrived first.</summary>
    public SceneObject? FocusedObject => _occupants.Focus;

    public bool HasFocusedObject => FocusedObject is not null;

    public HashSet<SceneObject> IgnoredSceneObjects { get; } = [];

    public bool IsInitialized { get; private set; }

    public bool IsRunning { get; private set; }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _occupants.Clear();
    }

    public void InitializeIfNot()
    {
        if (IsInitialized)
            return;
        SetColliderEnabled(false);
        IsInitialized = true;
    }

    public void BeginIfNot(List<SceneObject>? ignoredSceneObjects = null)
    {
        if (IsRunning)
            return;
        IgnoredSceneObjects.Clear();
        if (ignoredSceneObjects is not null)
            IgnoredSceneObjects.UnionWith(ignoredSceneObjects);
        TriggerDetector.onTriggerEnter += OnEnter;
        TriggerDetector.onTriggerExit += OnExit;
        SetColliderEnabled(true);
        IsRunning = true;
    }

    public void StopIfNot()
    {
        if (!IsRunning)
            return;
        SetColliderEnabled(false);
        _occupants.Clear();
        TriggerDetector.onTriggerEnter -= OnEnter;
        TriggerDetector.onTriggerExit -= OnExit;
        IsRunning = false;
        onStop?.Invoke();
    }

    public bool EvaluateTags(Collider other) =>
        _allowedTagList.Count == 0 || _allowedTagList.Contains(other.SceneObject.Tag);

    private void SetColliderEnabled(bool isEnabled)
    {
        if (_handlesCollider)
            TriggerDetector.Collider?.Enabled = isEnabled;
    }

    private void OnEnter(Collider other)
    {
        if (!IsRunning || Accept(other) is not { SceneObject: var root } events || _occupants.Holds(root, other))
            return;
        // A handler may have deactivated the object at its first contact, with others to follow.
        if (!root.ActiveInHierarchy)
            return;
        events.onDestroy += _drop;
        events.onDisable += _drop;
        other.GetComponent<ColliderHandler>()?.onDisableColliders += _exitAll;
        if (_occupants.Enter(root, other))
            onColliderEnterAccepted?.Invoke(root, other);
    }

    private void OnExit(Collider other)
    {
        if (Accept(other) is { SceneObject: var root } && _occupants.Exit(root, other))
            onColliderExitAccepted?.Invoke(root, other);
    }

    private void ExitAll(IColliderHandler handler)
    {
        foreach (var collider in handler.Colliders)
            OnExit(collider);
    }

    private void Unwatch(SceneObject root, Collider collider)
    {
        if (root.TryGetComponent<SceneObjectEvents>(out var events))
        {
            events.onDestroy -= _drop;
            events.onDisable -= _drop;
        }
        collider.GetComponent<ColliderHandler>()?.onDisableColliders -= _exitAll;
    }

    /// <summary>The events of the collider's root object, or null when the collider does not count.</summary>
    private SceneObjectEvents? Accept(Collider other)
    {
        if (!EvaluateTags(other))
            return null;
        var root = other.GetPointedRootTransform();
        foreach (var filter in _extraFilters)
            if (!filter.Evaluate(other, root))
                return null;
        if (IgnoredSceneObjects.Contains(root.SceneObject))
            return null;
        if (!root.TryGetComponent<SceneObjectEvents>(out var events))
            Log.Error(MissingEvents, root);
        return events;
    }
}
