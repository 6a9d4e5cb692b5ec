using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// An observable value. Plain writes are ignored while it is locked, delegated writes go through the change delegators,
/// and non-traced writes raise no events.
/// </summary>
public class CustomVariable<T> : CustomVariable, IVariable<T>
{
    [Serialized]
    private T _value;

    private readonly VariableDelegateResult<T> _delegateResult = new();
    private readonly CallbackList<Action<VariableDelegateResult<T>>> _changeDelegation = new();
    private readonly CallbackList<Action<IVariable<T>>> _request = new();
    private readonly CallbackList<Action<T>> _valueChanged = new();
    private readonly CallbackList<Action<T, T>> _valueChangedOldValue = new();
    private readonly CallbackList<Action<IVariable>> _changed = new();
    private readonly CallbackList<Action<IVariable<T>, string?, T, T>> _taggedChange = new();
    private ContributionHandler<T>? _contributionHandler;
    private bool _contributionInitialized;
    private bool _changeDelegatorsInitialized;

    /// <summary>The setter updates the mirrored graph variable last, even if the write was rejected.</summary>
    [AllowNull]
    public T Value
    {
        get => _value;
        set
        {
            if (AllMustBeDelegated)
                SetValueDelegated(value, false, false, null);
            else
                SetValueInternal(value!);
            if (CanSendEqualizeEvents)
                onEqualizeVariableFromVantor?.Invoke(_value);
        }
    }

    public override Type ValueType => typeof(T);

    public override Type VariableType => typeof(CustomVariable<T>);

    public override object? BoxedValue
    {
        get => _value;
        set => _value = TypeUtility.Unbox<T>(value);
    }

    public Action<T>? onEqualizeVariableFromFlowix { get; set; }

    public Action<T>? onEqualizeVariableFromVantor { get; set; }

    public virtual bool ContributionSupported => false;

    public T ContributionValue => _contributionHandler is { } handler ? handler.ContributionValue : Value;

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

    /// <summary>
    /// Raised only if one of the typed change events also has a subscriber, because values are not compared otherwise.
    /// </summary>
    public override event Action<IVariable> onVariableChanged
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    public event Action<IVariable<T>, string?, T, T> onTaggedVariableChange
    {
        add => _taggedChange.Add(value);
        remove => _taggedChange.Remove(value);
    }

    public T GetValue() => Value;

    public void SetValue([AllowNull] T newValue) => Value = newValue;

    public void SetNonTraced([AllowNull] T value) => _value = value!;

    public T Request()
    {
        RequestValueCheck();
        return Value;
    }

    public override void RequestValueCheck() => _request.Raise(this);

    public void RegisterChangeDelegator(Action<VariableDelegateResult<T>> delegator)
    {
        _changeDelegatorsInitialized = true;
        _changeDelegation.Add(delegator);
    }

    public void UnregisterChangeDelegator(Action<VariableDelegateResult<T>> delegator) =>
        _changeDelegation.Remove(delegator);

    public sealed override void ClearAllDelegators()
    {
        _changeDelegation.Clear();
        _changeDelegatorsInitialized = false;
    }

    /// <summary>
    /// Passes a write through the change delegators, ignoring the lock. The returned object is reused by the next
    /// delegated write. The mirrored variable is updated only if a delegator has been registered.
    /// </summary>
    public VariableDelegateResult<T> SetValueDelegated(
        [AllowNull] T value,
        bool sendEqualization,
        bool sendTag,
        string? tag
    )
    {
        var old = _value;
        var result = _delegateResult;
        result.Variable = this;
        result.HasTag = sendTag;
        result.Tag = tag;
        result.OldValue = old;
        result.NewValue = result.FinalValue = value!;
        result.ShouldChange = true;

        var delegated = _changeDelegatorsInitialized;
        _changeDelegation.Raise(result);
        if (!result.ShouldChange)
            return result;

        Store(old, result.FinalValue);
        if (sendTag)
            foreach (var handler in _taggedChange)
                handler(this, tag, old, value!);
        if (delegated && sendEqualization && CanSendEqualizeEvents)
            onEqualizeVariableFromVantor?.Invoke(_value);
        return result;
    }

    public override void RegisterToFlowix(IVariable variable)
    {
        if (Counterpart(variable) is { } counterpart)
            counterpart.onEqualizeVariableFromFlowix = OnEqualizeVariable;
    }

    public override void RegisterToVantor(IVariable variable)
    {
        if (Counterpart(variable) is { } counterpart)
            counterpart.onEqualizeVariableFromVantor = OnEqualizeVariable;
    }

    public virtual void SetContribution(string tag, T value)
    {
        if (Contributions is { } handler)
            handler.SetContribution(tag, value);
        else
            Value = value;
    }

    public void SetContributionDelegated(string tag, T value)
    {
        if (Contributions is { } handler)
            handler.SetContributionDelegated(tag, value);
        else
            Value = value;
    }

    public T GetContribution(string tag) => Contributions is { } handler ? handler.GetContribution(tag) : Value;

    public sealed override bool ContainsContribution(string tag) => Contributions?.ContainsContribution(tag) ?? false;

    public sealed override void RemoveContribution(string tag) => Contributions?.RemoveContribution(tag);

    /// <summary>Runs after every write except boxed and non-traced ones.</summary>
    protected virtual void OnValueSet() { }

    protected virtual bool EvaluateIsChanged(T oldValue, T newValue) => !TypeUtility.AreEqual(oldValue, newValue);

    /// <summary>
    /// Creates the contribution handler on first use. Returns null if the variable type has no contributions.
    /// </summary>
    protected virtual ContributionHandler<T>? InitializeContribution() => null;

    private ContributionHandler<T>? Contributions
    {
        get
        {
            if (!_contributionInitialized && ContributionSupported)
            {
                _contributionHandler = InitializeContribution();
                _contributionInitialized = true;
            }
            return _contributionHandler;
        }
    }

    private void SetValueInternal(T value)
    {
        if (!IsLocked)
            Store(_value, value);
    }

    /// <summary>
    /// Receives a value from the mirrored variable. It is not sent back, which prevents a feedback loop.
    /// </summary>
    private void OnEqualizeVariable(T value) => SetValueInternal(value);

    /// <summary>If a handler writes again, the remaining events carry the newer value.</summary>
    private void Store(T old, T value)
    {
        _value = value;
        OnValueSet();
        if (_valueChanged.Count + _valueChangedOldValue.Count == 0 || !EvaluateIsChanged(old, _value))
            return;
        _valueChanged.Raise(_value);
        if (_valueChangedOldValue.Count > 0)
            _valueChangedOldValue.Raise(old, _value);
        if (_changed.Count > 0)
            _changed.Raise(this);
    }

    private IVariable<T>? Counterpart(IVariable? variable)
    {
        if (variable is IVariable<T> counterpart)
            return counterpart;
        Log.Error($"{AssignedKey?.VariableID} can't mirror a variable of {variable?.ValueType.Name ?? "null"}");
        return null;
    }
}
