namespace Vantor;

/// <summary>A state that turns the contacts of collision detectors into one enter and one exit for each main.</summary>
public abstract class BaseCollisionMainDetectionState : MonoStateComponent
{
    public event Action<CollisionEventArgs>? onUniqueEnter;
    public event Action<CollisionEventArgs>? onUniqueExit;

    protected void RaiseUniqueEnter(CollisionEventArgs args) => onUniqueEnter?.Invoke(args);

    protected void RaiseUniqueExit(CollisionEventArgs args) => onUniqueExit?.Invoke(args);
}
