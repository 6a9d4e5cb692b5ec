namespace Vantor;

/// <summary>An extra test that a collider must pass to enter or exit a <see cref="TriggerDetectorList"/>.</summary>
public abstract class TriggerDetectorListFilter : Component
{
    public abstract bool Evaluate(Collider collider, Transform pointedTransform);
}
