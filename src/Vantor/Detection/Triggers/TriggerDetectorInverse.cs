namespace Vantor;

/// <summary>Tells which moving triggers have reached its object; they report themselves by a <see cref="TriggerDetectorInverseNotifier"/>.</summary>
public sealed class TriggerDetectorInverse : BaseTriggerDetector
{
    public void NotifyEnter(Collider other) => RaiseEnter(other);

    public void NotifyExit(Collider other) => RaiseExit(other);

    /// <summary>Any owner pointer counts as a main, also one that names none.</summary>
    protected override TriggerEventArgs Describe(Collider other)
    {
        var pointer = other.GetComponent<IColliderOwnerPointer>();
        return new()
        {
            Detector = this,
            OtherCollider = other,
            ColliderOwnerPointer = pointer,
            HasCollidedMain = pointer is not null,
            CollidedMain = pointer?.GetFinalOwner(),
        };
    }
}
