namespace Vantor;

/// <summary>Listens to several variables with one handler, and drops them together.</summary>
public sealed class VariableSubscriptions<T>(Action<T> onChanged)
{
    private readonly List<IVariable<T>> _variables = [];

    /// <summary>A variable that wasn't found is skipped: whoever looked for it has told so.</summary>
    public void Subscribe(IVariable<T>? variable)
    {
        if (variable is null)
            return;
        variable.onVariableValueChanged += onChanged;
        _variables.Add(variable);
    }

    public void UnsubscribeAll()
    {
        foreach (var variable in _variables)
            variable.onVariableValueChanged -= onChanged;
        _variables.Clear();
    }
}
