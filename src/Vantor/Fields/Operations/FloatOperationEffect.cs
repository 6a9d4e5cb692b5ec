namespace Vantor;

/// <summary>An authored modification of a float variable.</summary>
public abstract class FloatOperationEffect : DataAsset
{
    /// <param name="actorParams">
    /// Override the fallbacks, in this order: duration, modifier, modified and transfer actor.
    /// </param>
    public abstract void ApplyEffect(
        SceneObject applier,
        FloatVariableOperatorComponent floatOperator,
        IActor? fallbackApplierActor,
        IActor? fallbackAppliedActor,
        params IActor?[] actorParams
    );
}
