namespace Vantor;

/// <summary>Decides for a detector whether an object's enter counts, and whether its exit does.</summary>
public abstract class EnterExitEvaluator : Component
{
    public virtual void PrepareBlackboardUsage(IVariableBlackboard detectorBB) { }

    public virtual bool EvaluateEnter(EnterExitDetectedInfo info) => true;

    /// <summary>False keeps the object inside for the detector.</summary>
    public virtual bool EvaluateExit(EnterExitDetectedInfo info) => true;

    /// <summary>Drops what was recorded, without evaluating exits.</summary>
    public virtual void ClearAll() { }
}
