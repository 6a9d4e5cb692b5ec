namespace Vantor;

/// <summary>Declares a variable with one value.</summary>
public abstract class SingleVariableCreateField<TKey, T> : BaseVariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    public bool CanOverrideWhenExists => Has(VariableCreateOptions.CanOverrideWhenExists);

    public bool MustHaveInitialValue => Has(VariableCreateOptions.MustHaveInitialValue);

    /// <summary>Puts the variable into a blackboard, unless that has one under the key and it may not be overridden.</summary>
    /// <returns>The variable, or none when nothing was installed.</returns>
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

    /// <summary>The blackboard's own variable, written as any other write; none to hand over the value silently.</summary>
    protected virtual IVariable<T>? Overwrite(IVariableBlackboard blackboard, bool isOverridden, T? value) => null;
}
