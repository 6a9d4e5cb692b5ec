namespace Vantor;

/// <summary>An observable value seen without its type.</summary>
public interface IVariable
{
    /// <summary>Every plain write goes through the change delegators.</summary>
    bool AllMustBeDelegated { get; set; }

    Type ValueType { get; }

    Type VariableType { get; }

    /// <summary>Reads and writes the value silently; a write that doesn't fit the type throws <see cref="InvalidCastException"/>.</summary>
    object? BoxedValue { get; set; }

    bool IsSavedDynamically { get; set; }

    /// <summary>False for variables of flow graphs.</summary>
    bool IsCustomVariable { get; }

    bool CanSendEqualizeEvents { get; set; }

    void RegisterToFlowix(IVariable variable);

    void RegisterToVantor(IVariable variable);

    event Action<IVariable> onVariableChanged;

    event Action<IVariable> onVariableLockChanged;

    /// <summary>Subscribes to changes of the value without knowing its type, and returns the call that unsubscribes.</summary>
    Action SubscribeToValue(Action handler) =>
        throw new NotSupportedException($"{GetType().Name} holds no typed value.");

    void ClearAllDelegators();

    /// <summary>Asks whoever provides the value to refresh it now.</summary>
    void RequestValueCheck();

    /// <summary>While set, plain writes are ignored.</summary>
    bool IsLocked { get; set; }

    bool ContainsContribution(string tag);

    void RemoveContribution(string tag);
}
