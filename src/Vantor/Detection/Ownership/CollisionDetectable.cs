/*
 * Forwards ownership questions and changes to one of two pointers. The private Pointer property
 * makes the choice and, on its first use, searches this object if the selected reference is
 * missing. Without a pointer, reads give null or false and setters do nothing.
 */
namespace Vantor;

/// <summary>Makes this object's collider detectable. The owner comes from its body part, or else from its owner pointer.</summary>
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

    /// <summary>Null on an object that has neither.</summary>
    private IColliderOwnerPointer? Pointer
    {
        get
        {
            // Tests only the selected reference. The search can change the selection: with
            // _useBodyPart off and no owner pointer, a body part found here turns it on.
            if (!_checkOccured && !Alive(_useBodyPart ? _characterBodyPart : _colliderOwnerPointer))
                GetOnObject();
            // Set even if nothing was found, so the search isn't repeated on later reads. A
            // pointer added afterwards is noticed only through a call to GetOnObject.
            _checkOccured = true;
            return _useBodyPart ? _characterBodyPart : _colliderOwnerPointer;
        }
    }

    /// <summary>Looks up the pointers on this object.</summary>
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
