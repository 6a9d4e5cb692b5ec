namespace Vantor;

/// <summary>Changes a variable of one actor by numbers that are authored or read from variables of others.</summary>
public sealed class GeneralFloatOperationEffect : FloatOperationEffect
{
    [Serialized]
    public FloatOperationMode Mode;

    [Serialized]
    public FloatOperationType Type;

    /// <summary>Takes each change out of a second variable.</summary>
    [Serialized]
    public bool IsTransfer;

    /// <summary>Applying the effect again from the same applier restarts its time.</summary>
    [Serialized]
    public bool ReapplyResetsDuration = true;

    /// <summary>Removing the operation takes back all that it changed.</summary>
    [Serialized]
    public bool ClearOnRemove = true;

    [Serialized]
    public floatCVK? ModifierCVK;

    [Serialized]
    public float DefaultModifier;

    [Serialized]
    public floatCVK? ModifiedCVK;

    [Serialized]
    public floatCVK? TransferModifiedCVK;

    [Serialized]
    public floatCVK? DurationCVK;

    /// <summary>In seconds.</summary>
    [Serialized]
    public float DefaultDuration;

    /// <summary>The second operand, found at the modifier's actor.</summary>
    [Serialized]
    public floatCVK? AuxCVK;

    [Serialized]
    public float DefaultAux;

    [Serialized]
    public bool ShowDebug;

    /// <summary>Does nothing for an actor without the variable to change.</summary>
    public override void ApplyEffect(
        SceneObject applier,
        FloatVariableOperatorComponent floatOperator,
        IActor? fallbackApplierActor,
        IActor? fallbackAppliedActor,
        params IActor[] actorParams
    )
    {
        if (floatOperator.HasFloatOperation(applier, this))
        {
            floatOperator.GetOperation(applier, this).OnReapply();
            return;
        }
        var durationActor = actorParams.ElementAtOrDefault(0) ?? fallbackApplierActor;
        var modifierActor = actorParams.ElementAtOrDefault(1) ?? fallbackApplierActor;
        var modifiedActor = actorParams.ElementAtOrDefault(2) ?? fallbackAppliedActor;
        var transferActor = actorParams.ElementAtOrDefault(3) ?? fallbackApplierActor;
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
    }

    public void StopEffect(SceneObject applier, FloatVariableOperatorComponent floatVariableOperator) =>
        floatVariableOperator.RemoveOperation(applier, this);

    private static IVariable<float>? Find(floatCVK? key, IActor? actor) =>
        Alive(key) && Alive(actor) && key.TryGet(actor.VariableBlackboard, out var variable) ? variable : null;
}
