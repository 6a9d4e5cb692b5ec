namespace Vantor;

/// <summary>A pending write to a variable, which change delegators can modify or reject.</summary>
public class VariableDelegateResult<T>
{
    public IVariable<T> Variable = null!;
    public bool HasTag;
    public string? Tag;
    public T OldValue = default!;
    public T NewValue = default!;
    public bool ShouldChange;
    public T FinalValue = default!;
}
