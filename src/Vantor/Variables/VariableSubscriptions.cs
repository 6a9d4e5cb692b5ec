namespace Vantor;

/// <summary>Subscribes one handler to several variables and unsubscribes from all of them at once.</summary>
public sealed class VariableSubscriptions<T>(Action<T> onChanged)
{
    private readonly List<IVariable<T>> _variables = [];

    /// <summary>Ignores null, because the failed lookup has already been logged.</summary>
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
