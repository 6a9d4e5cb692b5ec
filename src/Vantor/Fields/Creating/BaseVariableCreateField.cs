namespace Vantor;

/// <summary>Declares a variable of a blackboard: the key that names it, what it starts with, and how it is made.</summary>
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

    /// <summary>A new variable that belongs to no blackboard yet. Needs a key.</summary>
    public IVariable<T> CreateVariable()
    {
        var variable = Key!.CreateVariable();
        Configure(variable);
        if (CanHaveInitialValue)
            variable.Value = Initial(variable.Value);
        return variable;
    }

    /// <summary>What the variable starts with, given what its key made it with.</summary>
    protected abstract T Initial(T created);

    protected virtual void Configure(IVariable<T> variable) { }

    protected bool Has(VariableCreateOptions option) => (CreateOptions & option) != 0;

    /// <summary>Whether there is a key to install under; a missing one is told unless it may be missing.</summary>
    protected bool HasKey(IVariableBlackboard blackboard)
    {
        if (!Alive(Key) && !Ignorable)
            Log.Error($"Key is null! {blackboard.Name} ignoring this one!");
        return Alive(Key);
    }
}
