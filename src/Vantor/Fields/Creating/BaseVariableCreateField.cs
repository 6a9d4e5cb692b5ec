namespace Vantor;

/// <summary>Declares a blackboard variable: its key, initial value and creation options.</summary>
public abstract class BaseVariableCreateField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("key")]
    public TKey? Key;

    [Serialized, Word("options")]
    public VariableCreateOptions CreateOptions;

    public bool IsGlobal => Has(VariableCreateOptions.Global);

    public bool IsRuntime => Has(VariableCreateOptions.Runtime);

    public bool Ignorable
    {
        get => Has(VariableCreateOptions.Ignorable);
        set =>
            CreateOptions = value
                ? CreateOptions | VariableCreateOptions.Ignorable
                : CreateOptions & ~VariableCreateOptions.Ignorable;
    }

    public bool AllMustBeDelegated => Has(VariableCreateOptions.AllMustBeDelegated);

    public virtual bool CanHaveInitialValue => !IsGlobal && !IsRuntime;

    /// <summary>Creates a variable that is not yet in a blackboard. Requires a key.</summary>
    public IVariable<T> CreateVariable()
    {
        var variable = Key!.CreateVariable();
        Configure(variable);
        if (CanHaveInitialValue)
            variable.Value = Initial(variable.Value);
        return variable;
    }

    /// <summary>Returns the initial value, given the one the key created the variable with.</summary>
    protected abstract T Initial(T created);

    protected virtual void Configure(IVariable<T> variable) { }

    protected bool Has(VariableCreateOptions option) => (CreateOptions & option) != 0;

    /// <summary>Whether the key is set. Logs an error if it is not, unless the field is ignorable.</summary>
    protected bool HasKey(IVariableBlackboard blackboard)
    {
        if (!Alive(Key) && !Ignorable)
            Log.Error($"Key is null! {blackboard.Name} ignoring this one!");
        return Alive(Key);
    }
}
