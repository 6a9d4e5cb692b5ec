namespace Vantor;

/// <summary>
/// References a variable by key and caches it once resolved. Subclasses differ in where they search and in their
/// fallback. A field has one owner, which resolves it again on each enter.
/// </summary>
public abstract class BaseVariableField<TKey, TVariable>
    where TKey : CustomVariableKey
    where TVariable : class
{
    [Serialized, Word("key")]
    public TKey? Key;

    [Serialized, Word("options")]
    public VariableFieldOptions Options;

    /// <summary>The blackboard to search when the field is global.</summary>
    [Serialized, Word("blackboard")]
    public BlackboardKey? BlackboardKey;

    /// <summary>The most recently resolved variable. A lookup that exits early leaves it unchanged.</summary>
    public TVariable? Variable
    {
        get;
        protected set
        {
            field = value;
            OnResolved(value);
        }
    }

    public bool FromRelation => Has(VariableFieldOptions.FromRelation);

    public virtual bool IsGlobal => Has(VariableFieldOptions.Global);

    public bool UseDefault => Has(VariableFieldOptions.Direct);

    /// <summary>Resolves along the given relation path, ignoring the options.</summary>
    public TVariable? GetFromRelation(IRelationObject? relationObject, RelationKey[]? relationStack) =>
        FindIn(
            RelationPath
                .Walk(relationObject, relationStack)
                ?.OwnerMain.InterfaceAs<IVariableBlackboardOwner>()
                ?.VariableBlackboard
        );

    /// <summary>Resolves directly in the global blackboard, ignoring the other options.</summary>
    public TVariable? GetGlobal(EngineObject? requestingObject = null)
    {
        if (!IsGlobal)
            Log.Error($"This variable field wasn't setup as Global! {Key}", requestingObject);
        else if (Alive(Key) && GlobalBlackboard() is { } blackboard)
            return FindIn(blackboard);
        return null;
    }

    /// <summary>Looks up the key's variable. The blackboard logs an error if it is missing.</summary>
    protected abstract TVariable? Find(TKey key, IVariableBlackboard blackboard);

    protected virtual void OnResolved(TVariable? variable) { }

    protected bool Has(VariableFieldOptions option) => (Options & option) != 0;

    /// <summary>Resolves and caches the variable. Logs an error if the blackboard is missing.</summary>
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
        Log.Error($"No blackboard to find {Key?.ID} in: an actor, relative or blackboard on the path is missing");

    protected object CopyUnresolved()
    {
        var copy = (BaseVariableField<TKey, TVariable>)MemberwiseClone();
        copy.Variable = null;
        return copy;
    }
}
