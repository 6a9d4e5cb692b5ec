namespace Vantor;

/// <summary>References a variable of any type, for lists with mixed key types. It has no default value.</summary>
public sealed class VarFieldRef : OptionVariableField<CustomVariableKey, IVariable>
{
    public VarFieldRef()
        : this(VariableFieldOptions.Direct) { }

    public VarFieldRef(bool contributionIntended)
        : this(VariableFieldOptions.Direct) => ContributionIntended = contributionIntended;

    public VarFieldRef(VariableFieldOptions options) => Options = options;

    /// <summary>Writes raise no events. A value of another type is logged and rejected.</summary>
    public object? Value
    {
        get
        {
            if (!Application.IsPlaying)
                return null;
            if (Variable is null && !CanBeNull && !IntentionalNull && !UseDefault)
                LogMissing();
            return Variable?.BoxedValue;
        }
        set
        {
            if (!Application.IsPlaying)
                return;
            if (Variable is not null)
                Write(Variable, value);
            else if (!CanBeNull && !UseDefault)
                LogMissing();
        }
    }

    /// <summary>Searches only the blackboard's own variables, because finders support only typed lookups.</summary>
    protected override IVariable? Find(CustomVariableKey key, IVariableBlackboard blackboard) =>
        blackboard.HasKey(key, false) ? blackboard.GetBoxed(key) : null;

    private void Write(IVariable variable, object? value)
    {
        try
        {
            variable.BoxedValue = value;
        }
        catch (InvalidCastException)
        {
            Log.Error(
                $"{Key?.ID} holds {variable.ValueType.Name} and cannot be assigned {value?.GetType().Name ?? "null"}"
            );
        }
    }
}

/// <summary>A field that several owners can share, including its resolved variable.</summary>
public sealed class VarFieldRef<TKey, T> : VarField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    public VarFieldRef() { }

    public VarFieldRef(T defaultValue)
        : base(defaultValue) { }

    public VarFieldRef(T defaultValue, bool contributionIntended)
        : base(defaultValue, contributionIntended) { }

    public VarFieldRef(VariableFieldOptions options)
        : base(options) { }

    public VarFieldRef(VariableFieldOptions options, T defaultValue)
        : base(options, defaultValue) { }
}
