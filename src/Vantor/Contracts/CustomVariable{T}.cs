/*
 * Holds one typed value and notifies subscribers when a store through Value changes it. SetValue
 * takes the same path, while SetNonTraced writes the field directly. Request lets its subscribers
 * bring the value up to date before it is read. Code that knows only the runtime type, such as
 * VariableMap, works through BoxedValue.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>A variable of the framework.</summary>
public class CustomVariable<T> : CustomVariable, IVariable<T>
{
    [Serialized]
    private T _value = default!;

    private readonly CallbackList<Action<IVariable>> _changed = new();
    private readonly CallbackList<Action<IVariable<T>>> _request = new();
    private readonly CallbackList<Action<T>> _valueChanged = new();
    private readonly CallbackList<Action<T, T>> _valueChangedOldValue = new();
    private readonly CallbackList<Action<IVariable<T>, string?, T, T>> _taggedChange = new();

    [AllowNull]
    public T Value
    {
        get => _value;
        set
        {
            // A store to a locked variable is dropped without an exception or log, so callers must
            // read the value back to know whether it took effect.
            if (IsLocked)
                return;
            var old = _value;
            _value = value!;
            // Runs before the comparison, so it is called even when the value stays equal. Storing
            // 5 over 5 calls it but no handler; storing 7 over 5 calls it, then the handlers with
            // 7, then those with (5, 7).
            OnValueSet();
            if (_valueChanged.Count + _valueChangedOldValue.Count == 0 || !EvaluateIsChanged(old, _value))
                return;
            // The field is read again for each call, so if a handler stores another value, the
            // handlers after it receive the newer one.
            foreach (var handler in _valueChanged)
                handler(_value);
            foreach (var handler in _valueChangedOldValue)
                handler(old, _value);
            foreach (var handler in _changed)
                handler(this);
        }
    }

    public override Type ValueType => typeof(T);

    public override Type VariableType => typeof(CustomVariable<T>);

    public override object? BoxedValue
    {
        get => _value;
        // The cast throws if the boxed type isn't T, for example a boxed int for a long variable,
        // or null for a non-nullable value type.
        set => _value = (T)value!;
    }

    public Action<T>? onEqualizeVariableFromFlowix { get; set; }

    public Action<T>? onEqualizeVariableFromVantor { get; set; }

    public virtual bool ContributionSupported => false;

    public T ContributionValue => throw new NotImplementedException();

    public override event Action<IVariable> onVariableChanged
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    public event Action<IVariable<T>> onRequest
    {
        add => _request.Add(value);
        remove => _request.Remove(value);
    }

    public event Action<T> onVariableValueChanged
    {
        add => _valueChanged.Add(value);
        remove => _valueChanged.Remove(value);
    }

    public event Action<T, T> onValueChangedOldValue
    {
        add => _valueChangedOldValue.Add(value);
        remove => _valueChangedOldValue.Remove(value);
    }

    public event Action<IVariable<T>, string?, T, T> onTaggedVariableChange
    {
        add => _taggedChange.Add(value);
        remove => _taggedChange.Remove(value);
    }

    public T GetValue() => Value;

    public void SetValue([AllowNull] T newValue) => Value = newValue;

    /// <summary>
    /// Skips the lock check, OnValueSet and all handlers.
    /// </summary>
    public void SetNonTraced([AllowNull] T value) => _value = value!;

    public T Request()
    {
        RequestValueCheck();
        return Value;
    }

    /// <summary>
    /// Handlers run synchronously and receive this variable, so a value they store here is what
    /// Request then returns.
    /// </summary>
    public override void RequestValueCheck()
    {
        foreach (var handler in _request)
            handler(this);
    }

    public void RegisterChangeDelegator(Action<VariableDelegateResult<T>> delegator) =>
        throw new NotImplementedException();

    public void UnregisterChangeDelegator(Action<VariableDelegateResult<T>> delegator) =>
        throw new NotImplementedException();

    public VariableDelegateResult<T> SetValueDelegated(
        [AllowNull] T value,
        bool sendEqualization,
        bool sendTag,
        string? tag
    ) => throw new NotImplementedException();

    public override void ClearAllDelegators() => throw new NotImplementedException();

    public override bool ContainsContribution(string tag) => throw new NotImplementedException();

    public override void RemoveContribution(string tag) => throw new NotImplementedException();

    public virtual void SetContribution(string tag, T value) => throw new NotImplementedException();

    public void SetContributionDelegated(string tag, T value) => throw new NotImplementedException();

    public T GetContribution(string tag) => throw new NotImplementedException();

    /// <summary>Runs after every store that isn't silent.</summary>
    protected virtual void OnValueSet() { }

    /// <summary>
    /// Override to define what counts as a change. With the default comparer, a class without its
    /// own equality is compared by reference, so storing the same mutated instance again notifies
    /// no one.
    /// </summary>
    protected virtual bool EvaluateIsChanged(T oldValue, T newValue) =>
        !EqualityComparer<T>.Default.Equals(oldValue, newValue);
}
