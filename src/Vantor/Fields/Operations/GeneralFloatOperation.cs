/*
 * Changes a float variable and sums the changes so that they can be undone.
 * GeneralFloatOperationEffect fills the fields of a pooled instance, then
 * FloatVariableOperatorComponent calls CheckoutStart once, Update on each tick and CheckoutExit on
 * removal. An operation that ends by itself raises onFinish instead; the component then drops it
 * without CheckoutExit, so its change stays.
 */
namespace Vantor;

/// <summary>Applies an effect to a variable, once or every tick, and tracks the total change.</summary>
public class GeneralFloatOperation : IFloatOperation
{
    public SceneObject Applier;
    public GeneralFloatOperationEffect Effect;
    public FloatOperationMode Mode;
    public FloatOperationType Type;
    public bool ReapplyResetsDuration;
    public bool ClearOnRemove;

    /// <summary>Scales the modifier by the frame time.</summary>
    public bool ApplyPerSecond;
    public IVariable<float>? DurationVariable;
    public float DefaultDuration;
    public IVariable<float>? ModifierVariable;
    public float DefaultModifier;
    public IVariable<float>? AuxVariable;
    public float DefaultAux;
    public IVariable<float> ModifiedVariable;

    /// <summary>The variable that each change is subtracted from; null unless this is a transfer.</summary>
    public IVariable<float>? TransferModifiedVariable;

    private readonly CallbackList<Action<SceneObject, GeneralFloatOperationEffect>> _finish = new();
    private float _transferred;

    public float ElapsedTime { get; private set; }

    /// <summary>The sum of all changes to the modified variable since the start.</summary>
    public float TotalModification { get; private set; }

    public bool IsFinished { get; private set; }

    public float Duration => DurationVariable?.Value ?? DefaultDuration;

    public event Action<SceneObject, GeneralFloatOperationEffect> onFinish
    {
        add => _finish.Add(value);
        remove => _finish.Remove(value);
    }

    /// <summary>
    /// Resets the run state first, because a pooled instance still carries the values of its last
    /// run.
    /// </summary>
    public virtual void CheckoutStart()
    {
        (IsFinished, ElapsedTime, TotalModification, _transferred) = (false, 0, 0, 0);
        if (Mode != FloatOperationMode.Instant)
            return;
        Modify();
        Finish();
    }

    public virtual void Update()
    {
        if (IsFinished)
            return;
        Modify();
        if (Mode != FloatOperationMode.Duration)
            return;
        // Time is counted after the change, so the final tick applies in full: with a duration of
        // 1 and ticks of 0.4, three changes are made.
        ElapsedTime += Time.Delta;
        if (ElapsedTime >= Duration)
            Finish();
    }

    public virtual void OnReapply()
    {
        if (ReapplyResetsDuration)
            ElapsedTime = 0;
    }

    public virtual void CheckoutExit()
    {
        // Set before the writes below, so that an Update or Modify still on the call stack stops
        // early and Finish raises nothing.
        IsFinished = true;
        if (!ClearOnRemove)
            return;
        // Subtracting the sum keeps changes made by others: 10 plus 5 here plus 3 elsewhere is 18,
        // which reverts to 13.
        ModifiedVariable.Value -= TotalModification;
        if (TransferModifiedVariable is { } transfer)
            transfer.Value += _transferred;
    }

    public void Return() => GeneralFloatOperationPool.Return(this);

    /// <summary>Records each change before writing it, because a change handler may end the operation.</summary>
    protected virtual void Modify()
    {
        var m = ModifierVariable?.Value ?? DefaultModifier;
        var a = AuxVariable?.Value ?? DefaultAux;
        var v = ModifiedVariable.Value;
        if (ApplyPerSecond)
            m *= Time.Delta;
        // The change must equal the new value minus v, or the revert would be wrong. With v = 10,
        // a = 6 and m = 3, AuxDivideAdd gives 12 and a change of 2.
        var (value, change) = Type switch
        {
            FloatOperationType.Set => (m, m - v),
            FloatOperationType.Add => (v + m, m),
            FloatOperationType.Divide => (v / m, v / m - v),
            FloatOperationType.Multiply => (m * v, m * v - v),
            FloatOperationType.Subtract => (v - m, -m),
            FloatOperationType.AuxDivideAdd => (v + a / m, a / m),
            FloatOperationType.AuxDivideSubtract => (v - a / m, -(a / m)),
            FloatOperationType.AuxMultiplyAdd => (v + a * m, a * m),
            FloatOperationType.AuxMultiplySubtract => (v - a * m, -(a * m)),
            _ => (v, 0),
        };
        TotalModification += change;
        ModifiedVariable.Value = value;
        // If a handler of the write above ended the operation, CheckoutExit has already refunded
        // _transferred without this change, so it must not be taken from the transfer variable
        // now.
        if (IsFinished || TransferModifiedVariable is not { } transfer)
            return;
        _transferred += change;
        transfer.Value -= change;
    }

    private void Finish()
    {
        if (IsFinished)
            return;
        IsFinished = true;
        _finish.Raise(Applier, Effect);
    }
}
