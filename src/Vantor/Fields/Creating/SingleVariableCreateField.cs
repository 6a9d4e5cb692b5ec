namespace Vantor;

/// <summary>Declares a single-value variable.</summary>
public abstract class SingleVariableCreateField<TKey, T> : BaseVariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    public bool CanOverrideWhenExists => Has(VariableCreateOptions.CanOverrideWhenExists);

    public bool MustHaveInitialValue => Has(VariableCreateOptions.MustHaveInitialValue);

    /// <summary>Installs the variable, unless the blackboard already has it and overriding is not allowed.</summary>
    /// <returns>The variable, or null if nothing was installed.</returns>
    public IVariable<T>? InstallVariableTo(
        IVariableBlackboard blackboard,
        bool overrideInitialValue = false,
        T? initialValueOverride = default
    )
    {
        if (!HasKey(blackboard))
            return null;
        if (blackboard.HasKey(Key!, false))
        {
            if (!CanOverrideWhenExists)
                return null;
            if (Overwrite(blackboard, overrideInitialValue, initialValueOverride) is { } existing)
                return existing;
        }
        var variable = CreateVariable();
        if (overrideInitialValue)
            variable.Value = initialValueOverride;
        blackboard.SetValueOrCreateNewAndSet(Key!, variable);
        return variable;
    }

    /// <summary>
    /// Writes to the existing variable and returns it. Return null to have the value copied without raising events.
    /// </summary>
    protected virtual IVariable<T>? Overwrite(IVariableBlackboard blackboard, bool isOverridden, T? value) => null;
}
