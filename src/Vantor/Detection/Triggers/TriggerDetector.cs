namespace Vantor;

/// <summary>Reports the colliders that enter and exit its object's trigger.</summary>
public sealed class TriggerDetector : BaseTriggerDetector, ITriggerEnter, ITriggerExit
{
    /// <summary>The colliders that have reported to this detector: its object's own, and those of its body.</summary>
    private readonly List<Collider> _colliders = [];

    public void TriggerEnter(Contact contact)
    {
        if (!_colliders.Contains(contact.Own))
            _colliders.Add(contact.Own);
        RaiseEnter(contact.Other);
    }

    public void TriggerExit(Contact contact) => RaiseExit(contact.Other);

    /// <summary>
    /// Whether a collider that entered is still inside. One that is disabled is not, and it raises no exit event, even
    /// if it is enabled elsewhere within the frame.
    /// </summary>
    public bool IsTouching(Collider other)
    {
        foreach (var own in _colliders)
            if (own.IsTouching(other))
                return true;
        return false;
    }

    protected override TriggerEventArgs Describe(Collider other)
    {
        var args = new TriggerEventArgs { Detector = this, OtherCollider = other };
        if (other.GetComponent<IColliderOwnerPointer>() is not { } pointer)
            return args;
        var main = pointer.GetFinalOwner();
        var owner = pointer.GetFinalSceneObjectOwner();
        return args with
        {
            ColliderOwnerPointer = pointer,
            HasCollidedMain = Alive(main),
            CollidedMain = main,
            CollidedSceneObject = owner,
            OwnerTagContainer = Alive(main) ? main : owner?.GetComponent<ITagContainer>(),
        };
    }
}
