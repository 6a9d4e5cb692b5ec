namespace Vantor;

/// <summary>Lets collision detectors notice the collider beside it. Its body part answers for the owner, else its owner pointer.</summary>
public sealed class CollisionDetectable : Component, IColliderOwnerPointer
{
    [Serialized]
    private ColliderOwnerPointer? _colliderOwnerPointer;

    [Serialized]
    private CharacterBodyPart? _characterBodyPart;

    [Serialized]
    private bool _useBodyPart;

    private bool _checkOccured;

    public IMainBehaviour? Owner => Pointer?.Owner;

    public SceneObject? OwnerSceneObject => Pointer?.OwnerSceneObject;

    public bool OwnerIsMainBehaviour => Pointer?.OwnerIsMainBehaviour ?? false;

    /// <summary>Missing on an object that has neither.</summary>
    private IColliderOwnerPointer? Pointer
    {
        get
        {
            if (!_checkOccured && !Alive(_useBodyPart ? _characterBodyPart : _colliderOwnerPointer))
                GetOnObject();
            _checkOccured = true;
            return _useBodyPart ? _characterBodyPart : _colliderOwnerPointer;
        }
    }

    /// <summary>Takes the pointers of its own object.</summary>
    public void GetOnObject()
    {
        _colliderOwnerPointer = GetComponent<ColliderOwnerPointer>();
        _characterBodyPart = GetComponent<CharacterBodyPart>();
        _useBodyPart = _characterBodyPart is not null;
    }

    public void SetInitialOwner(MainBehaviour owner) => Pointer?.SetInitialOwner(owner);

    public void SetOwner(IMainBehaviour? main) => Pointer?.SetOwner(main);

    public void SetOwner(SceneObject ownerSceneObject) => Pointer?.SetOwner(ownerSceneObject);

    public IMainBehaviour? GetFinalOwner() => Pointer?.GetFinalOwner();

    public SceneObject? GetFinalSceneObjectOwner() => Pointer?.GetFinalSceneObjectOwner();
}
