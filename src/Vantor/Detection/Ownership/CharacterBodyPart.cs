/*
 * Ties one part of a character to its owner, its root transform and its tags, and relays the end
 * of its life to listeners. The owner is copied from the serialized field on first read and then
 * cached, until SetOwner changes it. The owner chain and the transform chain are followed
 * separately and start from different fields. Destruction raises the disposal handlers directly,
 * while a return to the pool reaches them only after ListenToPoolMember has subscribed.
 */
namespace Vantor;

/// <summary>A hittable body part, owned by the character's main and carrying its own tags.</summary>
public sealed class CharacterBodyPart
    : BaseColliderHandler,
        IReferencePointer<Transform>,
        IReferencePointer<IMainBehaviour>,
        IReferencePointer<SceneObject>,
        ITagContainer,
        IDisposeRelay,
        IColliderOwnerPointer
{
    [Serialized]
    private MainBehaviour? _initialOwner;

    /// <summary>The character's pool member, whose return this part relays.</summary>
    [Serialized]
    private GOPoolMember? _poolMember;

    /// <summary>The root that this part's colliders resolve to.</summary>
    [Serialized]
    private Transform? _pointedTransform;

    /// <summary>Adds the tags of the tag definers on this object.</summary>
    [Serialized]
    private bool _alsoUseTagDefiners;

    [Serialized]
    private List<string> _tagList = [];

    private readonly DisposeHandlers _disposal = new();
    private HashSet<string>? _tags;
    private bool _isRegisteredToPoolMember;
    private IMainBehaviour? _currentOwner;
    /// <summary>
    /// Kept apart from the owner because null is also a valid cached result: without an initial
    /// owner, the first read stores null and sets this flag.
    /// </summary>
    private bool _currentOwnerHasSet;

    DisposeHandlers IDisposeRelay.Disposal => _disposal;

    public GOPoolMember? PoolMember
    {
        get => _poolMember;
        set => _poolMember = value;
    }

    public Transform? Pointed
    {
        get => _pointedTransform;
        set => _pointedTransform = value;
    }

    /// <summary>Null until the owner is first read or set.</summary>
    IMainBehaviour? IReferencePointer<IMainBehaviour>.Pointed => _currentOwner;

    SceneObject? IReferencePointer<SceneObject>.Pointed => OwnerSceneObject;

    /// <summary>Built on first access; tags authored later are ignored.</summary>
    public HashSet<string> Tags => _tags ??= TagContainer.Collect(this, _tagList, _alsoUseTagDefiners);

    public IMainBehaviour? Owner
    {
        get
        {
            if (!_currentOwnerHasSet)
                (_currentOwner, _currentOwnerHasSet) = (_initialOwner, true);
            return _currentOwner;
        }
    }

    public SceneObject? OwnerSceneObject => _currentOwner?.SceneObject;

    public bool OwnerIsMainBehaviour => true;

    /// <summary>
    /// Has no effect on an owner that is already cached; SetOwner with null makes the next read
    /// pick up the new value.
    /// </summary>
    public void SetInitialOwner(MainBehaviour initialOwner) => _initialOwner = initialOwner;

    /// <summary>Passing null restores the initial owner on the next read.</summary>
    public void SetOwner(IMainBehaviour? main) => (_currentOwner, _currentOwnerHasSet) = (main, main is not null);

    /// <summary>
    /// If no main is found on the object, null is passed on, which brings back the initial owner.
    /// </summary>
    public void SetOwner(SceneObject ownerSceneObject) => SetOwner(ownerSceneObject.GetComponent<IMainBehaviour>());

    public Transform? GetFinal() => VPointerUtil.GetFinalPointed<Transform>(this);

    IMainBehaviour? IReferencePointer<IMainBehaviour>.GetFinal() => GetFinalOwner();

    /// <summary>
    /// Follows the transform chain, not the owner chain, so it can differ from
    /// GetFinalSceneObjectOwner.
    /// </summary>
    SceneObject? IReferencePointer<SceneObject>.GetFinal() => GetFinal()?.SceneObject;

    /// <summary>
    /// Reading Owner first fills the cached field. The chain walk starts from Pointed, which
    /// returns that field without initializing it.
    /// </summary>
    public IMainBehaviour? GetFinalOwner() =>
        Owner is null ? null : VPointerUtil.GetFinalPointedInterface<IMainBehaviour>(this);

    public SceneObject? GetFinalSceneObjectOwner() => GetFinalOwner()?.SceneObject;

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        RaiseDestroyed();
    }

    protected override void WhenDiscarded()
    {
        base.WhenDiscarded();
        RaiseDestroyed();
    }

    void IDisposeRelay.ListenToPoolMember()
    {
        // Subscribes at most once. Without a pool member the flag stays false, so a later call can
        // still subscribe.
        if (_isRegisteredToPoolMember || _poolMember is null)
            return;
        _isRegisteredToPoolMember = true;
        _poolMember.onReturnPool += RaiseReturned;
    }

    private void RaiseDestroyed()
    {
        _disposal.Destroy.Raise(this);
        _disposal.AnyDispose.Raise(this);
        if (_isRegisteredToPoolMember)
            _poolMember!.onReturnPool -= RaiseReturned;
    }

    private void RaiseReturned()
    {
        _disposal.AnyDispose.Raise(this);
        _disposal.ReturnPool.Raise(this);
    }
}
