namespace Vantor;

/// <summary>Resolves keys in the blackboard of an actor that the requesting blackboard holds in a variable.</summary>
public sealed class ActorCVKVariableFinder : VariableFinder
{
    [Serialized]
    private List<ActorCVKRelativeSetup> _actorCVKRelativeSetups = [];

    private readonly FinderTable<ActorCVKRelativeSetup> _table = new();

    public override void OnInitialize() => _table.Add(_actorCVKRelativeSetups, _ => false, this);

    public override IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    )
    {
        if (!_table.TryGet(key, out var setup) || !Alive(setup.ActorCVK))
            return null;
        var actor = setup.ActorCVK.Find(requestingBlackboard);
        var blackboard = Alive(actor) ? actor.VariableBlackboard : null;
        return Alive(blackboard) && blackboard != requestingBlackboard && blackboard.HasKey(key, true)
            ? blackboard
            : null;
    }
}

public sealed class ActorCVKRelativeSetup : FinderSetup
{
    /// <summary>The variable that holds the actor.</summary>
    [Serialized]
    public ActorCVK? ActorCVK;
}
