namespace Vantor;

/// <summary>
/// Base of the typed and untyped <c>VarField</c>. It honors every option and logs an error for a missing variable.
/// </summary>
public abstract class OptionVariableField<TKey, TVariable> : ResolvingVariableField<TKey, TVariable>
    where TKey : CustomVariableKey
    where TVariable : class
{
    [Serialized]
    public bool ContributionIntended;

    /// <summary>The variable that holds the main to start from; for non-global fields.</summary>
    [Serialized]
    public IMainBehaviourCVK? MainCVK;

    public bool ByMainCVK => Has(VariableFieldOptions.ByMain);

    public bool CanBeNull => Has(VariableFieldOptions.CanBeNull);

    protected override bool StartsGlobalAtActor => ByActorCVK || ByMainCVK;

    /// <summary>Resolves and caches the variable according to the options. Owners call this on every enter.</summary>
    /// <param name="ignorable">If the blackboard lacks the key, keeps the previously resolved variable.</param>
    public TVariable? Get(
        IVariableBlackboard? localBlackboard,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false,
        bool ignorable = false
    )
    {
        if (UseDefault || (!IsGlobal && !Alive(localBlackboard)))
            return null;
        var found = Resolve(localBlackboard, overridingRelation, useOverridingRelation, ignorable);
        if (found is null && !IsGlobal && !CanBeNull)
            LogMissing();
        return found;
    }

    protected override TVariable? ResolveLocal(IVariableBlackboard local, bool ignorable)
    {
        if (ignorable && local.HasKey(Key!, true))
            return FindIn(local);
        Prepare(local);
        return FindIn(ByMainCVK ? MainIn(local).Blackboard() : local);
    }

    protected override TVariable? ResolveRelated(
        IVariableBlackboard? local,
        IRelationObject? overridingRelation,
        bool useOverridingRelation,
        bool ignorable
    ) =>
        ByMainCVK && !ByActorCVK
            ? FindIn(AtPathEnd(MainIn(local!) as IRelationObject)?.OwnerMain.Blackboard(), ignorable)
            : base.ResolveRelated(local, overridingRelation, useOverridingRelation, ignorable);

    protected override void Prepare(IVariableBlackboard blackboard)
    {
        if (CanBeAddedAtRuntime && !blackboard.HasKey(Key!, true))
            blackboard.SetValueOrCreateNewAndSet(Key!, Key!.CreateBaseVariable());
    }

    /// <summary>Only global fields log here; the others log after the search has failed.</summary>
    protected override void LogMissingBlackboard()
    {
        if (IsGlobal)
            base.LogMissingBlackboard();
    }

    protected void LogMissing()
    {
        if (Alive(Key))
            Log.Error(
                $"{Key.ID} Variable is null, field is using default value but this field was not set to CanBeNull!"
            );
    }

    private IMainBehaviour? MainIn(IVariableBlackboard blackboard) =>
        Alive(MainCVK) ? MainCVK.Get(blackboard)?.Value : null;
}
