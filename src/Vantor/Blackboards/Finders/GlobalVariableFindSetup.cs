namespace Vantor;

/// <summary>Resolves keys in a global blackboard, or in the blackboard of an actor stored there.</summary>
public sealed class GlobalVariableFindSetup : FinderSetup
{
    [Serialized]
    public BlackboardKey? BlackboardKey;

    /// <summary>Resolves any key that no other setup lists.</summary>
    [Serialized]
    public bool CheckForAnything;

    /// <summary>Searches the blackboard of the actor in <see cref="FromActorCVK"/>.</summary>
    [Serialized]
    public bool FromActor;

    /// <summary>With <see cref="FromActor"/>, the global variable that holds the actor.</summary>
    [Serialized]
    public ActorCVK? FromActorCVK;

    /// <summary>
    /// Returns this setup's blackboard if it has the key. A global blackboard never resolves its own requests.
    /// </summary>
    internal IVariableBlackboard? FindBlackboard(IVariableBlackboard requestingBlackboard, IVariableKeyProvider key)
    {
        var blackboard = GlobalBlackboardKeeper.Get(BlackboardKey);
        if (!Alive(blackboard) || blackboard == requestingBlackboard)
            return null;
        if (FromActor)
        {
            var actor = FromActorCVK?.Find(blackboard);
            blackboard = Alive(actor) ? actor.VariableBlackboard : null;
        }
        return Alive(blackboard) && blackboard.HasKey(key, true) ? blackboard : null;
    }
}
