namespace Vantor;

/// <summary>Reports the colliders that enter and exit its object's trigger.</summary>
public sealed class TriggerDetector : BaseTriggerDetector, ITriggerEnter, ITriggerExit
{
    public void TriggerEnter(Contact contact) => RaiseEnter(contact.Other);

    public void TriggerExit(Contact contact) => RaiseExit(contact.Other);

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
