namespace Vantor;

/// <summary>
/// Subscribes one handler to several variables and unsubscribes from all of them at once. The handler is not called
/// afterward, even by a raise in progress.
/// </summary>
public sealed class VariableSubscriptions<T>
{
    private readonly List<IVariable<T>> _variables = [];
    private readonly Action<T> _onChanged;

    public VariableSubscriptions(Action<T> onChanged) =>
        _onChanged = value =>
        {
            if (_variables.Count > 0)
                onChanged(value);
        };

    /// <summary>Ignores null, because the failed lookup has already been logged.</summary>
    public void Subscribe(IVariable<T>? variable)
    {
        if (variable is null)
            return;
        variable.onVariableValueChanged += _onChanged;
        _variables.Add(variable);
    }

    public void UnsubscribeAll()
    {
        foreach (var variable in _variables)
            variable.onVariableValueChanged -= _onChanged;
        _variables.Clear();
    }
}
