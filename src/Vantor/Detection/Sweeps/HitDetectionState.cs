namespace Vantor;

/// <summary>Base of states that report the hits of a sweep.</summary>
public abstract class HitDetectionState : MonoStateComponent
{
    public abstract event Action<DetectionEventArg> onHit;
}

public sealed class ListHitDetectionStateCVK : ListCustomVariableKey<HitDetectionState>;
