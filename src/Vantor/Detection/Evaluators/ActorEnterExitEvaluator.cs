namespace Vantor;

/// <summary>Decides whether an actor's enter counts, and whether its exit does.</summary>
public abstract class ActorEnterExitEvaluator : Component
{
    public virtual void PrepareBlackboardUsage(IVariableBlackboard detectorBB) { }

    public abstract bool EvaluateEnter(EnterExitDetectedActorInfo arg);

    public abstract bool EvaluateExit(EnterExitDetectedActorInfo arg);
}
