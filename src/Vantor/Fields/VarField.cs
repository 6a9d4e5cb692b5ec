using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// References, reads and writes a component's variable. Use <see cref="Copy"/> to pass it to another owner.
/// </summary>
public class VarField<TKey, T> : OptionVariableField<TKey, IVariable<T>>, ICheckedContent
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    private T _defaultValue;

    /// <summary>The variable, unless it is a graph's. Reading it this way avoids a slow generic interface call.</summary>
    private CustomVariable<T>? _custom;

    public VarField() { }

    public VarField(T defaultValue)
        : this(VariableFieldOptions.Direct, defaultValue) { }

    public VarField(T defaultValue, bool contributionIntended)
        : this(VariableFieldOptions.Direct, defaultValue) => ContributionIntended = contributionIntended;

    public VarField(VariableFieldOptions options) => Options = options;

    public VarField(VariableFieldOptions options, T defaultValue) => (Options, _defaultValue) = (options, defaultValue);

    /// <summary>Without a key, the default value is only read if the options allow it.</summary>
    public string? ContentError =>
        Key is null && !UseDefault && !CanBeNull && HasDefault
            ? "a default without a key needs the option Direct"
            : null;

    /// <summary>
    /// The variable's value. Without a variable, reads and writes use the authored default if the options allow it;
    /// otherwise an error is logged and reads return the type's default.
    /// </summary>
    [AllowNull]
    public T Value
    {
        get => Application.IsPlaying && _custom is { } variable ? variable.Value : ReadOther();
        set
        {
            if (Variable.TryWrite(value))
                return;
            if (CanBeNull || UseDefault)
                _defaultValue = value!;
            else
                LogMissing();
        }
    }

    /// <summary>Forwards to the most recently resolved variable. Subscribing has no effect if there is none.</summary>
    public event Action<T> onVariableValueChanged
    {
        add
        {
            if (HasVariable())
                Variable!.onVariableValueChanged += value;
        }
        remove
        {
            if (HasVariable())
                Variable!.onVariableValueChanged -= value;
        }
    }

    /// <summary>The arguments are the old value and the new value.</summary>
    public event Action<T, T> onValueChanged
    {
        add
        {
            if (HasVariable())
                Variable!.onValueChangedOldValue += value;
        }
        remove
        {
            if (HasVariable())
                Variable!.onValueChangedOldValue -= value;
        }
    }

    /// <summary>Returns an unresolved copy.</summary>
    public VarField<TKey, T> Copy() => (VarField<TKey, T>)CopyUnresolved();

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);

    protected override void OnResolved(IVariable<T>? variable) => _custom = variable as CustomVariable<T>;

    /// <summary>The loader leaves unauthored strings and lists empty instead of null.</summary>
    private bool HasDefault =>
        _defaultValue is not ("" or ICollection { Count: 0 })
        && !EqualityComparer<T>.Default.Equals(_defaultValue, default);

    private T ReadOther()
    {
        if (!Application.IsPlaying)
            return default!;
        if (Variable is { } variable)
            return variable.Value;
        if (CanBeNull || UseDefault)
            return _defaultValue;
        if (!IntentionalNull)
            LogMissing();
        return default!;
    }

    internal bool HasVariable()
    {
        if (Variable is null && !CanBeNull && !UseDefault)
            LogMissing();
        return Variable is not null;
    }
}
