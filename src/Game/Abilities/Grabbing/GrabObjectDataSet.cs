namespace Game;

/// <summary>The data of a loose object that characters can pick up and throw.</summary>
public sealed class GrabObjectDataSet : MBDataSet
{
    [Serialized]
    private Material? _grabbedMaterial;

    [Serialized]
    private Material? _notGrabbedMaterial;

    [Serialized]
    private List<Renderer> _renderers = [];

    /// <summary>Disabled while the object is held.</summary>
    [Serialized]
    private List<Collider> _physicalColliders = [];

    [Serialized]
    private Transform? _defaultParent;

    /// <summary>The point of the object that is aligned with the grabber's pivot.</summary>
    [Serialized]
    private Transform _grabOffsetDefiner;

    /// <summary>The pivot on the grabber's blackboard.</summary>
    [Serialized]
    private TransformCVK _grabPivotCVK;

    [Serialized]
    private GenericKey _canBeGrabbedTag;

    [Serialized]
    private bool _canBeGrabbed = true;

    [Serialized]
    private GenericKey _gotGrabbedTag;

    /// <summary>Restarted whenever the object is put down.</summary>
    [Serialized]
    private Timer _internalGrabCooldown = new();

    private IMainBehaviour? _grabber;

    public event Action<IMainBehaviour, bool, bool>? onCanBeGrabbedChanged;
    public event Action<IMainBehaviour, IMainBehaviour?, IMainBehaviour?>? onGrabberChanged;

    /// <summary>Where the object returns when it falls out of the level.</summary>
    public Vector3 DefaultPosition { get; set; }

    public Transform? DefaultParent
    {
        get => _defaultParent;
        set => _defaultParent = value;
    }

    public Material? GrabbedMaterial => _grabbedMaterial;

    public Material? NotGrabbedMaterial => _notGrabbedMaterial;

    public List<Renderer> Renderers => _renderers;

    public List<Collider> PhysicalColliders => _physicalColliders;

    public Transform GrabOffsetDefiner => _grabOffsetDefiner;

    public TransformCVK GrabPivotCVK => _grabPivotCVK;

    public Timer InternalGrabCooldown => _internalGrabCooldown;

    /// <summary>Started by a throw.</summary>
    public Timer GrabCooldown { get; } = new();

    public bool IsGotGrabbed => _grabber is not null;

    public bool CanBeGrabbed
    {
        get => _canBeGrabbed;
        set => EvaluateAndSetCanBeGrabbed(value);
    }

    public IMainBehaviour? Grabber
    {
        get => _grabber;
        set
        {
            if (value == _grabber)
                return;
            (var old, _grabber) = (_grabber, value);
            ModifyMainTag(_gotGrabbedTag.ID, IsGotGrabbed);
            onGrabberChanged?.Invoke(Main, old, value);
        }
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        _internalGrabCooldown.onFinishAny += OnFinishCooldown;
        GrabCooldown.onFinishAny += OnFinishCooldown;
    }

    public void SetGrabCooldown(float duration)
    {
        GrabCooldown.Duration = duration;
        GrabCooldown.Reset();
    }

    /// <summary>
    /// Always sets the flag. What depends on it is updated only if the old flag differs from the value, which counts as
    /// false during a cooldown.
    /// </summary>
    public void EvaluateAndSetCanBeGrabbed(bool value)
    {
        (var old, _canBeGrabbed) = (_canBeGrabbed, value);
        if (old == (value && _internalGrabCooldown.IsFinished && GrabCooldown.IsFinished))
            return;
        ModifyMainTag(_canBeGrabbedTag.ID, value);
        onCanBeGrabbedChanged?.Invoke(Main, old, value);
        if (!value)
            Grabber = null;
    }

    private void OnFinishCooldown(Timer timer) => EvaluateAndSetCanBeGrabbed(_canBeGrabbed);
}
