using System.Diagnostics.CodeAnalysis;

namespace Vantor.Flowix;

/// <inheritdoc/>
public sealed class Variable<T> : Variable, IGraphVariable<T>, IVariable<T>
{
    /// <summary>
    /// A placeholder that marks where the typed events run among the untyped listeners, so that raising them doesn't
    /// box.
    /// </summary>
    private static readonly Action<object?> Relay = static _ => { };

    [Serialized, Word("value")]
    private T? _value;

    /// <summary>"Component.Property": a property on the blackboard's object that holds the value.</summary>
    [Serialized, Word("property")]
    private string _propertyPath = "";

    private readonly VariableDelegateResult<T> _delegateResult = new();
    private readonly CallbackList<Action<VariableDelegateResult<T>>> _changeDelegation = new();
    private readonly CallbackList<Action<object?>> _boxedValueChanged = new();
    private readonly CallbackList<Action<T>> _valueChanged = new();
    private readonly CallbackList<Action<IVariable>> _changed = new();
    private Func<T>? _getter;
    private Action<T>? _setter;
    private bool _wasRegistered;
    private bool _changeDelegatorsInitialized;

    public override event Action<object?> onValueChanged
    {
        add => _boxedValueChanged.Add(value);
        remove => _boxedValueChanged.Remove(value);
    }

    public event Action<T> onVariableValueChanged
    {
        add
        {
            if (!_wasRegistered)
                _boxedValueChanged.Add(Relay);
            _wasRegistered = true;
            _valueChanged.Add(value);
        }
        remove => _valueChanged.Remove(value);
    }

    public override event Action<IVariable> onVariableChanged
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    /// <summary>A graph variable never raises this event.</summary>
    public event Action<T, T> onValueChangedOldValue
    {
        add { }
        remove { }
    }

    public event Action<IVariable<T>>? onRequest;

    public event Action<IVariable<T>, string?, T, T>? onTaggedVariableChange;

    public override Type varType => typeof(T);

    public override object? value
    {
        get => GetValue();
        set => SetValue(TypeUtility.Unbox<T>(value));
    }

    [AllowNull]
    public T Value
    {
        get => GetValue();
        set
        {
            if (AllMustBeDelegated)
                SetValueDelegated(value, false, false, null);
            else
                SetValue(value);
        }
    }

    /// <summary>Never invoked: writes on the graph side stay in the graph.</summary>
    public Action<T>? onEqualizeVariableFromFlowix { get; set; }

    public Action<T>? onEqualizeVariableFromVantor { get; set; }

    public T ContributionValue => RefuseContribution(Value);

    public override void Attach(GraphBlackboard blackboard, string name)
    {
        base.Attach(blackboard, name);
        if (_propertyPath.Length > 0)
            BindProperty(blackboard.SceneObject);
    }

    /// <summary>Reads through the getter and passes writes on to the setter from now on.</summary>
    public void Bind(Func<T>? getter, Action<T>? setter) => (_getter, _setter) = (getter, setter);

    public T GetValue() => _getter is null ? _value! : _getter();

    /// <summary>Bypasses the change delegators, even when all writes must be delegated.</summary>
    public void SetValue([AllowNull] T newValue)
    {
        var hasListeners = _boxedValueChanged.Count > 0;
        if (hasListeners && ExactEquality.AreSame(GetValue(), newValue))
            return;
        _value = newValue;
        _setter?.Invoke(newValue!);
        if (hasListeners)
            RaiseChanged(newValue!);
    }

    public void SetNonTraced([AllowNull] T value) => _value = value;

    public VariableDelegateResult<T> SetValueDelegated(
        [AllowNull] T value,
        bool sendEqualization,
        bool sendTag,
        string? tag
    )
    {
        var (old, result, isDelegated) = (GetValue(), _delegateResult, _changeDelegatorsInitialized);
        (result.Variable, result.HasTag, result.Tag, result.ShouldChange) = (this, sendTag, tag, true);
        result.OldValue = old;
        result.NewValue = result.FinalValue = value!;
        _changeDelegation.Raise(result);
        if (!result.ShouldChange)
            return result;
        SetValue(result.FinalValue);
        if (sendTag)
            onTaggedVariableChange?.Invoke(this, tag, old, isDelegated ? GetValue() : value!);
        return result;
    }

    public void RegisterChangeDelegator(Action<VariableDelegateResult<T>> delegator)
    {
        _changeDelegatorsInitialized = true;
        _changeDelegation.Add(delegator);
    }

    public void UnregisterChangeDelegator(Action<VariableDelegateResult<T>> delegator) =>
        _changeDelegation.Remove(delegator);

    public override void ClearAllDelegators()
    {
        _changeDelegation.Clear();
        _changeDelegatorsInitialized = false;
    }

    public T Request()
    {
        RequestValueCheck();
        return GetValue();
    }

    public override void RequestValueCheck() => onRequest?.Invoke(this);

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

    public void SetContribution(string tag, T value) => RefuseContribution(false);

    public void SetContributionDelegated(string tag, T value) => RefuseContribution(false);

    public T GetContribution(string tag) => RefuseContribution(Value);

    private void OnEqualizeVariable(T newValue)
    {
        if (_boxedValueChanged.Count > 0)
            SetValue(newValue);
        else
            _value = newValue;
    }

    private void RaiseChanged(T newValue)
    {
        foreach (var listener in _boxedValueChanged)
        {
            if (!ReferenceEquals(listener, Relay))
            {
                listener(newValue);
                continue;
            }
            _valueChanged.Raise(newValue);
            _changed.Raise(this);
        }
    }

    private void BindProperty(SceneObject owner)
    {
        var dot = _propertyPath.LastIndexOf('.');
        var component = dot > 0 && TypeNames.Find(_propertyPath[..dot]) is { } type ? owner.GetComponent(type) : null;
        var property = component?.GetType().GetProperty(_propertyPath[(dot + 1)..]);
        if (property?.PropertyType != typeof(T))
        {
            Log.Error(
                $"{Name} can't be bound to {_propertyPath}: {owner.Name} has no such {TypeNames.Of(typeof(T))}",
                owner
            );
            return;
        }
        Bind(
            property.GetGetMethod()?.CreateDelegate<Func<T>>(component),
            property.GetSetMethod()?.CreateDelegate<Action<T>>(component)
        );
    }

    private IVariable<T>? Counterpart(IVariable? variable)
    {
        if (variable is not IVariable<T>)
            Log.Error($"{Name} can't mirror a variable of {variable?.ValueType.Name ?? "null"}");
        return variable as IVariable<T>;
    }
}
