namespace Vantor;

/// <summary>
/// A field that resolves its variable according to its options: locally, globally, on an actor or along a relation
/// path.
/// </summary>
public abstract class ResolvingVariableField<TKey, TVariable> : BaseVariableField<TKey, TVariable>
    where TKey : CustomVariableKey
    where TVariable : class
{
    /// <summary>The variable that holds the actor to start from.</summary>
    [Serialized]
    public ActorCVK? ActorCVK;

    /// <summary>The relation path used by the FromRelation option.</summary>
    [Serialized]
    private RelationStackDefinition? _relationStackDefiner;

    public bool ByActorCVK => Has(VariableFieldOptions.ByActor);

    public bool IntentionalNull => Has(VariableFieldOptions.IntentionalNull);

    public bool CanBeAddedAtRuntime => Has(VariableFieldOptions.CanBeAddedAtRuntime);

    /// <summary>Whether a global field starts from an actor stored in the global blackboard.</summary>
    protected virtual bool StartsGlobalAtActor => ByActorCVK;

    /// <summary>Resolves along the field's own relation path.</summary>
    public TVariable? GetFromRelation(bool ignorable = false) =>
        FindIn(Alive(_relationStackDefiner) ? _relationStackDefiner.GetBlackboard() : null, ignorable);

    /// <param name="ignorable">If the blackboard lacks the key, keeps the previously resolved variable.</param>
    protected TVariable? Resolve(
        IVariableBlackboard? local,
        IRelationObject? overridingRelation,
        bool useOverridingRelation,
        bool ignorable
    )
    {
        if (!Alive(Key))
            return null;
        if (IsGlobal)
            return ResolveGlobal(ignorable);
        if (FromRelation && (Alive(local) || !ByActorCVK))
            return ResolveRelated(local, overridingRelation, useOverridingRelation, ignorable);
        return !FromRelation && Alive(local) ? ResolveLocal(local, ignorable) : null;
    }

    protected virtual TVariable? ResolveLocal(IVariableBlackboard local, bool ignorable) => FindIn(local);

    /// <param name="local">Only null if the path doesn't start at an actor.</param>
    protected virtual TVariable? ResolveRelated(
        IVariableBlackboard? local,
        IRelationObject? overridingRelation,
        bool useOverridingRelation,
        bool ignorable
    )
    {
        if (ByActorCVK)
            return FindIn(AtPathEnd(ActorIn(local!))?.OwnerActor.Blackboard(), ignorable);
        return useOverridingRelation
            ? FindIn(AtPathEnd(overridingRelation)?.OwnerActor.Blackboard(), ignorable)
            : GetFromRelation(ignorable);
    }

    /// <summary>Override to add the variable to a blackboard before the lookup.</summary>
    protected virtual void Prepare(IVariableBlackboard blackboard) { }

    /// <summary>The result for a global field whose blackboard is missing.</summary>
    protected virtual TVariable? WithoutGlobal() => Variable;

    protected TVariable? FindIn(IVariableBlackboard? blackboard, bool ignorable) =>
        ignorable && Alive(Key) && Alive(blackboard) && !blackboard.HasKey(Key, true) ? Variable : FindIn(blackboard);

    protected IActor? ActorIn(IVariableBlackboard blackboard) => Alive(ActorCVK) ? ActorCVK.Find(blackboard) : null;

    protected IRelationObject? AtPathEnd(IRelationObject? start) =>
        Alive(_relationStackDefiner) ? _relationStackDefiner.GetRelation(start) : null;

    private TVariable? ResolveGlobal(bool ignorable)
    {
        if (GlobalBlackboard() is not { } blackboard)
            return WithoutGlobal();
        if (StartsGlobalAtActor)
        {
            var actor = ActorIn(blackboard);
            return FindIn((FromRelation ? AtPathEnd(actor)?.OwnerActor : actor).Blackboard(), ignorable);
        }
        Prepare(blackboard);
        return FindIn(blackboard, ignorable);
    }
}
