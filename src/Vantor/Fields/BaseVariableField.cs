namespace Vantor;

/// <summary>
/// Names one variable of a component and remembers it once found. The kinds of field differ in where they look, and in
/// what holds when there is no variable. Owned by one object, and resolved again whenever the owner is entered.
/// </summary>
public abstract class BaseVariableField<TKey, TVariable>
    where TKey : CustomVariableKey
    where TVariable : class
{
    [Serialized, Word("key")]
    public TKey? Key;

    [Serialized, Word("options")]
    public VariableFieldOptions Options;

    /// <summary>The global blackboard of a global field.</summary>
    [Serialized, Word("blackboard")]
    public BlackboardKey? BlackboardKey;

    /// <summary>The variable found last; a look that ends early leaves it.</summary>
    public TVariable? Variable { get; protected set; }

    public bool FromRelation => Has(VariableFieldOptions.FromRelation);

    public virtual bool IsGlobal => Has(VariableFieldOptions.Global);

    public bool UseDefault => Has(VariableFieldOptions.Direct);

    /// <summary>From a given start along given relations, whatever the options say.</summary>
    public TVariable? GetFromRelation(IRelationObject? relationObject, RelationKey[]? relationStack) =>
        FindIn(
            RelationPath
                .Walk(relationObject, relationStack)
                ?.OwnerMain.InterfaceAs<IVariableBlackboardOwner>()
                ?.VariableBlackboard
        );

    /// <summary>Straight from the global blackboard; other options play no part.</summary>
    public TVariable? GetGlobal(EngineObject? requestingObject = null)
    {
        if (!IsGlobal)
            Log.Error($"This variable field wasn't setup as Global! {Key}", requestingObject);
        else if (Alive(Key) && GlobalBlackboard() is { } blackboard)
            return FindIn(blackboard);
        return null;
    }

    /// <summary>The key's variable there; a blackboard that lacks it tells so itself.</summary>
    protected abstract TVariable? Find(TKey key, IVariableBlackboard blackboard);

    protected bool Has(VariableFieldOptions option) => (Options & option) != 0;

    /// <summary>Remembers and returns the key's variable in a blackboard that should be there.</summary>
    protected TVariable? FindIn(IVariableBlackboard? blackboard)
    {
        if (!Alive(Key))
            return null;
        if (!Alive(blackboard))
            LogMissingBlackboard();
        return Variable = Alive(blackboard) ? Find(Key, blackboard) : null;
    }

    protected IVariableBlackboard? GlobalBlackboard()
    {
        var blackboard = Alive(BlackboardKey) ? GlobalBlackboardKeeper.Get(BlackboardKey) : null;
        if (blackboard is null)
            LogMissingGlobal();
        return blackboard;
    }

    protected virtual void LogMissingGlobal() =>
        Log.Error(
            $"Dependent {BlackboardKey?.BlackboardID} named global bb not found while searching {Key?.ID}, this is a warning error."
        );

    protected virtual void LogMissingBlackboard() =>
        Log.Error($"No blackboard to find {Key?.ID} in: something on the way to it is missing");

    protected object CopyUnresolved()
    {
        var copy = (BaseVariableField<TKey, TVariable>)MemberwiseClone();
        copy.Variable = null;
        return copy;
    }
}
