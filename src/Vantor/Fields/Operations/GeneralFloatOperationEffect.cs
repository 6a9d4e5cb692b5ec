namespace Vantor;

/// <summary>Modifies an actor's variable by values that are authored or read from other actors' variables.</summary>
public sealed class GeneralFloatOperationEffect : FloatOperationEffect
{
    [Serialized]
    public FloatOperationMode Mode;

    [Serialized]
    public FloatOperationType Type;

    /// <summary>Subtracts each change from a second variable.</summary>
    [Serialized]
    public bool IsTransfer;

    /// <summary>Restarts the duration when the same applier applies the effect again.</summary>
    [Serialized]
    public bool ReapplyResetsDuration = true;

    /// <summary>Reverts all changes when the operation is removed.</summary>
    [Serialized]
    public bool ClearOnRemove = true;

    /// <summary>The variable that supplies the modifier; falls back to <see cref="DefaultModifier"/>.</summary>
    [Serialized]
    public floatCVK? ModifierCVK;

    [Serialized]
    public float DefaultModifier;

    /// <summary>The variable to modify.</summary>
    [Serialized]
    public floatCVK? ModifiedCVK;

    /// <summary>The variable that a transfer subtracts from.</summary>
    [Serialized]
    public floatCVK? TransferModifiedCVK;

    [Serialized]
    public floatCVK? DurationCVK;

    /// <summary>In seconds.</summary>
    [Serialized]
    public float DefaultDuration;

    /// <summary>The second operand, read from the modifier actor.</summary>
    [Serialized]
    public floatCVK? AuxCVK;

    [Serialized]
    public float DefaultAux;

    [Serialized]
    public bool ShowDebug;

    /// <summary>Does nothing if the actor lacks the variable to modify.</summary>
    public override void ApplyEffect(
        SceneObject applier,
        FloatVariableOperatorComponent floatOperator,
        IActor? fallbackApplierActor,
        IActor? fallbackAppliedActor,
        params IActor?[] actorParams
    )
    {
        if (floatOperator.HasFloatOperation(applier, this))
        {
            floatOperator.GetOperation(applier, this).OnReapply();
            return;
        }
        var durationActor = Parameter(0, fallbackApplierActor);
        var modifierActor = Parameter(1, fallbackApplierActor);
        var modifiedActor = Parameter(2, fallbackAppliedActor);
        var transferActor = Parameter(3, fallbackApplierActor);
        if (Find(ModifiedCVK, modifiedActor) is not { } modified)
            return;

        var operation = GeneralFloatOperationPool.Retrieve();
        (operation.Applier, operation.Effect) = (applier, this);
        (operation.Mode, operation.Type) = (Mode, Type);
        (operation.ReapplyResetsDuration, operation.ClearOnRemove) = (ReapplyResetsDuration, ClearOnRemove);
        (operation.DurationVariable, operation.DefaultDuration) = (Find(DurationCVK, durationActor), DefaultDuration);
        (operation.ModifierVariable, operation.DefaultModifier) = (Find(ModifierCVK, modifierActor), DefaultModifier);
        (operation.AuxVariable, operation.DefaultAux) = (Find(AuxCVK, modifierActor), DefaultAux);
        operation.ModifiedVariable = modified;
        operation.TransferModifiedVariable = IsTransfer ? Find(TransferModifiedCVK, transferActor) : null;
        if (ShowDebug)
            Log.Info(
                $"Applying effect, {Name}, Modified Actor = {modifiedActor!.SceneObject.Name}, Modified CVK = {ModifiedCVK}"
            );
        floatOperator.AddOperation(applier, this, operation);

        // A null entry replaces the fallback too.
        IActor? Parameter(int index, IActor? fallback) => index < actorParams.Length ? actorParams[index] : fallback;
    }

    public void StopEffect(SceneObject applier, FloatVariableOperatorComponent floatVariableOperator) =>
        floatVariableOperator.RemoveOperation(applier, this);

    private static IVariable<float>? Find(floatCVK? key, IActor? actor) =>
        Alive(key) && Alive(actor) && key.TryGet(actor.VariableBlackboard, out var variable) ? variable : null;
}
