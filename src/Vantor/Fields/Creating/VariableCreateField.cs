namespace Vantor;

/// <summary>Declares a variable with an initial value of its own type. Reference values are not copied.</summary>
public class VariableCreateField<TKey, T> : SingleVariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    public T InitialValue;

    public void SetInitialValue(T initialValue) => InitialValue = initialValue;

    /// <summary>Installs the variable, then writes the given value. The field's initial value is unchanged.</summary>
    public void SetInitialValueAndInstallTo(T initialValue, IVariableBlackboard blackboard)
    {
        // The blackboard may have created its own variable instance.
        if (InstallVariableTo(blackboard) is { } installed)
            (Key!.Get(blackboard) ?? installed).Value = initialValue;
        else if (Alive(Key))
            Log.Error($"{blackboard.Name} already has {Key.ID}; its value was not changed");
    }

    protected override T Initial(T created) => InitialValue;

    protected override void Configure(IVariable<T> variable) => variable.AllMustBeDelegated = AllMustBeDelegated;

    protected override IVariable<T>? Overwrite(IVariableBlackboard blackboard, bool isOverridden, T? value)
    {
        var existing = Key!.Get(blackboard);
        if (existing is not null)
            existing.Value = isOverridden ? value : InitialValue;
        return existing;
    }
}

/// <summary>
/// Variant for polymorphic values. An existing variable always receives the field's value, never the override.
/// </summary>
public sealed class VariableCreateFieldSerRef<TKey, T> : VariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    protected override IVariable<T>? Overwrite(IVariableBlackboard blackboard, bool isOverridden, T? value) =>
        base.Overwrite(blackboard, false, value);
}

/// <summary>Declares a variable of an abstract type with an initial value of a concrete type.</summary>
public sealed class VariableCreateField<TKey, T, TInitialConcreteValue> : SingleVariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
    where TInitialConcreteValue : T
{
    [Serialized, Word("default")]
    public TInitialConcreteValue InitialValue;

    public override bool CanHaveInitialValue => !IsRuntime;

    protected override T Initial(T created) => InitialValue;
}

/// <summary>Declares a variable whose initial value is converted from an authored value.</summary>
public sealed class VariableCreateField<TKey, T, TInitialConcreteValue, TInitialVariableValueConverter>
    : SingleVariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
    where TInitialVariableValueConverter : IInitialVariableValueConverter<TInitialConcreteValue, T>, new()
{
    [Serialized, Word("default")]
    public TInitialConcreteValue InitialValue;

    public override bool CanHaveInitialValue => !IsRuntime;

    protected override T Initial(T created) => new TInitialVariableValueConverter().GetInitialValue(InitialValue);
}
