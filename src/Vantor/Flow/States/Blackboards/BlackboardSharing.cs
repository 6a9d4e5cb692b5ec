namespace Vantor;

/// <summary>
/// Where a state finds the other blackboard. The states' own enums are cast to this one, so their values must match.
/// </summary>
internal enum OtherBlackboard
{
    Global,
    Relation,
    ActorVariable,
}

internal static class BlackboardSharing
{
    /// <summary>Returns the other blackboard, or logs an error and returns null.</summary>
    public static IVariableBlackboard? Find(
        OtherBlackboard source,
        BlackboardKey? blackboardKey,
        RelationStackDefinition? relationStack,
        ActorCVK? actorCVK,
        IVariableBlackboard? own,
        object context
    )
    {
        var found = source switch
        {
            OtherBlackboard.Global => GlobalBlackboardKeeper.Get(blackboardKey),
            OtherBlackboard.Relation => relationStack?.GetBlackboard(),
            OtherBlackboard.ActorVariable => OfActor(actorCVK?.Get(own)?.Value),
            _ => null,
        };
        if (Alive(found))
            return found;
        Log.Error($"{context} could not find the other blackboard ({source})", context);
        return null;
    }

    /// <summary>Shares a variable between two blackboards. A missing variable is logged and skipped.</summary>
    public static void Share(
        IVariableBlackboard? from,
        CustomVariableKey? fromKey,
        IVariableBlackboard? to,
        CustomVariableKey? toKey
    )
    {
        if (from is null || to is null || from.Refuses(fromKey) || to.Refuses(toKey))
            return;
        if (from.GetBoxed(fromKey) is { } variable)
            to.ReplaceOrCreateAdd(toKey, variable);
    }

    private static IVariableBlackboard? OfActor(Actor? actor) => Alive(actor) ? actor.VariableBlackboard : null;
}
