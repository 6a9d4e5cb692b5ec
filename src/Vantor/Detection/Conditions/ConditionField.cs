/*
 * Wraps an optional condition so that callers can run it without checking whether there is one.
 * Begin resolves the variable if the mode asks for it, records in HasCondition whether a live
 * condition was found, and begins it. Evaluate and End rely on that record, so Begin must come
 * first; until then Evaluate returns true and End does nothing.
 */
namespace Vantor;

/// <summary>Names a condition, directly or through a variable. Without one it always passes.</summary>
public sealed class ConditionField
{
    [Serialized]
    public IContinuousCondition? ConditionReference;

    [Serialized]
    public ConditionRetrieval Mode;

    [Serialized]
    private RelationVariableField<IConditionCVK, IContinuousCondition> _variable = new();

    public enum ConditionRetrieval
    {
        Direct,
        Variable,
    }

    public bool IsDirect => Mode == ConditionRetrieval.Direct;

    public bool IsVariable => Mode == ConditionRetrieval.Variable;

    /// <summary>Whether the last <see cref="Begin"/> found a condition.</summary>
    public bool HasCondition { get; private set; }

    public IContinuousCondition? Condition => IsVariable ? _variable.Value : ConditionReference;

    public void Begin(IMainBehaviour? main)
    {
        if (IsVariable)
            _variable.GetByMain(main);
        HasCondition = Alive(Condition);
        if (HasCondition)
            Condition!.Begin(main);
    }

    /// <summary>
    /// Also passes if the condition has become null since Begin, because null is not equal to
    /// false.
    /// </summary>
    public bool Evaluate() => !HasCondition || Condition?.Evaluate() != false;

    public void End()
    {
        if (HasCondition)
            Condition?.End();
    }
}
