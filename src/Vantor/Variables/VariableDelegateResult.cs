namespace Vantor;

/// <summary>A write on its way into a variable; change delegators may alter or refuse it.</summary>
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
