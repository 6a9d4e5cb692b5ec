namespace Vantor;

/// <summary>Untyped view of an observable value.</summary>
public interface IVariable
{
    /// <summary>When set, every plain write goes through the change delegators.</summary>
    bool AllMustBeDelegated { get; set; }

    Type ValueType { get; }

    Type VariableType { get; }

    /// <summary>
    /// Gets or sets the value without raising events. Setting a value of another type throws
    /// <see cref="InvalidCastException"/>.
    /// </summary>
    object? BoxedValue { get; set; }

    bool IsSavedDynamically { get; set; }

    /// <summary>False for flow graph variables.</summary>
    bool IsCustomVariable { get; }

    bool CanSendEqualizeEvents { get; set; }

    void RegisterToFlowix(IVariable variable);

    void RegisterToVantor(IVariable variable);

    event Action<IVariable> onVariableChanged;

    event Action<IVariable> onVariableLockChanged;

    /// <summary>
    /// Subscribes to value changes without knowing the value type. Returns an action that unsubscribes.
    /// </summary>
    Action SubscribeToValue(Action handler) =>
        throw new NotSupportedException($"{GetType().Name} holds no typed value.");

    void ClearAllDelegators();

    /// <summary>Requests that the value's provider refresh it now.</summary>
    void RequestValueCheck();

    /// <summary>While set, plain writes are ignored.</summary>
    bool IsLocked { get; set; }

    bool ContainsContribution(string tag);

    void RemoveContribution(string tag);
}
