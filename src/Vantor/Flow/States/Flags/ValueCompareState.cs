/*
 * Turns a comparison of two values into a stored boolean. A derived state resolves its operands
 * and calls Store, which combines the comparisons selected in the compare type and writes the
 * result to the blackboard variable. The integer state does this once on enter. Overrides of
 * OnGetVariablesFromAny must call the base method, because it resolves the variable that Store
 * writes.
 */
namespace Vantor;

/// <summary>Stores the result of comparing two values.</summary>
public abstract class ValueCompareState<T> : MonoStateComponent
    where T : IComparable<T>
{
    /// <summary>The result is true if any selected comparison is true.</summary>
    [Serialized]
    private CompareType compareType;

    [Serialized]
    private VarField<boolCVK, bool> storeVariable = new();

    public bool isBigger => compareType.HasFlag(CompareType.Bigger);

    public bool isEqual => compareType.HasFlag(CompareType.Equal);

    public bool isSmaller => compareType.HasFlag(CompareType.Smaller);

    /// <summary>
    /// With Bigger and Equal selected, 5 against 5 fails the first test but passes the second,
    /// giving true, while 4 against 5 gives false. With nothing selected the result is false.
    /// </summary>
    protected bool CompareVariables(T firstVariable, T secondVariable) =>
        (isBigger && CompareByType(firstVariable, secondVariable, CompareType.Bigger))
        || (isEqual && CompareByType(firstVariable, secondVariable, CompareType.Equal))
        || (isSmaller && CompareByType(firstVariable, secondVariable, CompareType.Smaller));

    protected bool CompareByType(T firstVariable, T secondVariable, CompareType type)
    {
        // CompareTo guarantees only the sign of its result, so the tests are against zero and not
        // against 1 or -1.
        var order = firstVariable.CompareTo(secondVariable);
        return type switch
        {
            CompareType.Bigger => order > 0,
            CompareType.Smaller => order < 0,
            _ => order == 0,
        };
    }

    protected void Store(T firstVariable, T secondVariable) =>
        storeVariable.Value = CompareVariables(firstVariable, secondVariable);

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        storeVariable.Get(VariableBlackboard);
    }
}

/// <summary>
/// Each value is a separate bit, so selections can be combined: Bigger with Equal is 6, which means
/// "at least".
/// </summary>
[Flags]
public enum CompareType
{
    Bigger = 2,
    Equal = 4,
    Smaller = 8,
}

/// <summary>Compares two integers once, then finishes.</summary>
public sealed class IntValueCompareState : ValueCompareState<int>
{
    [Serialized]
    private VarField<intCVK, int> firstVariable = new();

    [Serialized]
    private VarField<intCVK, int> secondVariable = new();

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        firstVariable.Get(VariableBlackboard);
        secondVariable.Get(VariableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // The order of arguments matters: Bigger means that the first variable exceeds the second.
        Store(firstVariable.Value, secondVariable.Value);
        FinishIfNot();
    }
}
