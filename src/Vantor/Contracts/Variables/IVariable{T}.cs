using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>An observable value.</summary>
public interface IVariable<T> : IVariable
{
    [AllowNull]
    T Value { get; set; }

    Action IVariable.SubscribeToValue(Action handler)
    {
        Action<T> typed = _ => handler();
        onVariableValueChanged += typed;
        return () => onVariableValueChanged -= typed;
    }

    T GetValue();

    void SetValue([AllowNull] T newValue);

    Action<T>? onEqualizeVariableFromFlowix { get; set; }

    Action<T>? onEqualizeVariableFromVantor { get; set; }

    void RegisterChangeDelegator(Action<VariableDelegateResult<T>> delegator);

    void UnregisterChangeDelegator(Action<VariableDelegateResult<T>> delegator);

    VariableDelegateResult<T> SetValueDelegated([AllowNull] T value, bool sendEqualization, bool sendTag, string? tag);

    /// <summary>Stores the value without raising events.</summary>
    void SetNonTraced([AllowNull] T value);

    /// <summary>Asks the provider to refresh the value, then returns it.</summary>
    T Request();

    event Action<IVariable<T>> onRequest;

    event Action<T> onVariableValueChanged;

    /// <summary>The arguments are the old value and the new value.</summary>
    event Action<T, T> onValueChangedOldValue;

    event Action<IVariable<T>, string?, T, T> onTaggedVariableChange;

    void SetContribution(string tag, T value);

    void SetContributionDelegated(string tag, T value);

    T GetContribution(string tag);

    T ContributionValue { get; }
}
