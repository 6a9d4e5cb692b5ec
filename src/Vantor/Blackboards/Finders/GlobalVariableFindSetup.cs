namespace Vantor;

/// <summary>Answers keys from a global blackboard, or from the blackboard of an actor that it holds.</summary>
public sealed class GlobalVariableFindSetup : FinderSetup
{
    [Serialized]
    public BlackboardKey? BlackboardKey;

    /// <summary>Answers every key that no other setup names.</summary>
    [Serialized]
    public bool CheckForAnything;

    [Serialized]
    public bool FromActor;

    /// <summary>With <see cref="FromActor"/>: the variable of the global blackboard that holds the actor.</summary>
    [Serialized]
    public ActorCVK? FromActorCVK;

    /// <summary>The blackboard that this setup leads to, if it has the key. A blackboard isn't answered from itself.</summary>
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
