namespace Vantor;

/// <summary>
/// Reports the moving triggers that reach its object; each must have a <see cref="TriggerDetectorInverseNotifier"/>.
/// </summary>
public sealed class TriggerDetectorInverse : BaseTriggerDetector
{
    public void NotifyEnter(Collider other) => RaiseEnter(other);

    public void NotifyExit(Collider other) => RaiseExit(other);

    /// <summary>Any owner pointer sets HasCollidedMain, even one without a main.</summary>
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
