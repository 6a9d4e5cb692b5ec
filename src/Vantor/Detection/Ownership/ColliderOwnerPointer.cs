/*
 * Holds the owner of a collider in two forms, as a main and as a plain object, so that an object
 * without a main can own one too. The serialized initial values are resolved once, by
 * EnsureInitialCurrentOwnerSet, which the owner getters and the transform lookup call first.
 * SetOwner then replaces both forms together but leaves the pointed transform alone.
 */
namespace Vantor;

/// <summary>Points to the main, or the plain object, that owns the collider on this object.</summary>
public sealed class ColliderOwnerPointer
    : Component,
        IReferencePointer<IMainBehaviour>,
        IReferencePointer<Transform>,
        IColliderOwnerPointer
{
    [Serialized]
    private MainBehaviour? _initialOwner;

    /// <summary>The owner is <see cref="_initialSceneObjectOwner"/>, which needs no main.</summary>
    [Serialized]
    private bool _useSceneObject;

    [Serialized]
    private SceneObject? _initialSceneObjectOwner;

    private SceneObject? _currentSceneObjectOwner;
    private IMainBehaviour? _currentOwner;
    private bool _isCurrentOwnerSet;
    private Transform? _pointedTransform;

    public IMainBehaviour? Pointed => Owner;

    /// <summary>Always the initial owner's transform; null until the owner is first read.</summary>
    Transform? IReferencePointer<Transform>.Pointed => _pointedTransform;

    public IMainBehaviour? Owner
    {
        get
        {
            EnsureInitialCurrentOwnerSet();
            return _currentOwner;
        }
    }

    public SceneObject? OwnerSceneObject
    {
        get
        {
            EnsureInitialCurrentOwnerSet();
            return _currentSceneObjectOwner;
        }
    }

    public bool OwnerIsMainBehaviour => Owner is not null;

    /// <summary>
    /// Fills both initial fields, so the object's main is found whether or not _useSceneObject is
    /// on.
    /// </summary>
    public void SetInitialOwner(SceneObject initialSceneObject)
    {
        _initialSceneObjectOwner = initialSceneObject;
        _initialOwner = initialSceneObject.GetComponent<MainBehaviour>();
    }

    /// <summary>
    /// Counts only while _useSceneObject is off; otherwise the main is looked up on the initial
    /// object.
    /// </summary>
    public void SetInitialOwner(MainBehaviour mainBehaviour) => _initialOwner = mainBehaviour;

    /// <summary>A value set before the first read of the owner is overwritten by the initial owner.</summary>
    public void SetOwner(IMainBehaviour? main)
    {
        _currentOwner = main;
        _currentSceneObjectOwner = main?.SceneObject;
    }

    public void SetOwner(SceneObject ownerSceneObject)
    {
        _currentOwner = ownerSceneObject.GetComponent<MainBehaviour>();
        _currentSceneObjectOwner = ownerSceneObject;
    }

    public IMainBehaviour? GetFinal() => GetFinalOwner();

    /// <summary>
    /// The pointed transform is a plain field that stays null until the initial owner is resolved,
    /// so that must happen before the chain is followed.
    /// </summary>
    Transform? IReferencePointer<Transform>.GetFinal()
    {
        EnsureInitialCurrentOwnerSet();
        return VPointerUtil.GetFinalPointed<Transform>(this);
    }

    public IMainBehaviour? GetFinalOwner() => VPointerUtil.GetFinalPointedInterface<IMainBehaviour>(this);

    /// <summary>
    /// Goes through the transform chain because the owner may have no main: for a plain crate as
    /// initial object, GetFinalOwner gives null while this still gives the crate.
    /// </summary>
    public SceneObject? GetFinalSceneObjectOwner() => ((IReferencePointer<Transform>)this).GetFinal()?.SceneObject;

    public void EnsureInitialCurrentOwnerSet()
    {
        if (_isCurrentOwnerSet)
            return;
        _isCurrentOwnerSet = true;
        // In this mode the serialized main is replaced by the one on the initial object, or by
        // null if there is none.
        if (_useSceneObject)
            _initialOwner = _initialSceneObjectOwner?.GetComponent<MainBehaviour>();
        _currentOwner = _initialOwner;
        _currentSceneObjectOwner = _useSceneObject ? _initialSceneObjectOwner : _initialOwner?.SceneObject;
        _pointedTransform = _currentSceneObjectOwner?.Transform;
    }
}
