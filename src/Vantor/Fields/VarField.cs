using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Names one variable of a component and reads and writes it. To hand it on, <see cref="Copy"/> it.</summary>
public class VarField<TKey, T> : OptionVariableField<TKey, IVariable<T>>, ICheckedContent
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    private T _defaultValue = default!;

    public VarField() { }

    public VarField(T defaultValue)
        : this(VariableFieldOptions.Direct, defaultValue) { }

    public VarField(T defaultValue, bool contributionIntended)
        : this(VariableFieldOptions.Direct, defaultValue) => ContributionIntended = contributionIntended;

    public VarField(VariableFieldOptions options) => Options = options;

    public VarField(VariableFieldOptions options, T defaultValue) => (Options, _defaultValue) = (options, defaultValue);

    /// <summary>A default alone would never be read: a plain value has to be called one.</summary>
    public string? ContentError =>
        Key is null && !UseDefault && !CanBeNull && !EqualityComparer<T>.Default.Equals(_defaultValue, default)
            ? "a default without a key needs the option Direct"
            : null;

    /// <summary>
    /// The variable's value. Without a variable the default stands in where the options allow it, and can be written; else
    /// it is the type's own default, and an error is told.
    /// </summary>
    [AllowNull]
    public T Value
    {
        get => Application.IsPlaying && Variable is { } variable ? variable.Value : WithoutVariable();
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

    /// <summary>The event of the variable found last; a field without one has nothing to tell.</summary>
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

    /// <summary>Carries the old value, then the new one.</summary>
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

    /// <summary>The authored values, with nothing found yet.</summary>
    public VarField<TKey, T> Copy() => (VarField<TKey, T>)CopyUnresolved();

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);

    private T WithoutVariable()
    {
        if (!Application.IsPlaying)
            return default!;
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
