namespace Vantor;

/// <summary>A pending write to a variable, which change delegators can modify or reject.</summary>
public class VariableDelegateResult<T>
{
    public IVariable<T> Variable;
    public bool HasTag;
    public string? Tag;
    public T OldValue;
    public T NewValue;
    public bool ShouldChange;
    public T FinalValue;
}
