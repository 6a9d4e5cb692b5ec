namespace Vantor;

/// <summary>Starts pooled actors that act on behalf of other actors.</summary>
public static class VActorActions
{
    /// <param name="keyToFromActorBBFromOther">
    /// The new actor's variable that receives the source actor's blackboard.
    /// </param>
    public static IActor CreateUsageActor(
        IActor fromActor,
        SceneObject actorPrefab,
        ISceneObjectPoolKeeper pool,
        IVariableBlackboardCVK keyToFromActorBBFromOther
    )
    {
        var actor = Take(
            actorPrefab,
            pool,
            fromActor.Transform,
            keyToFromActorBBFromOther,
            fromActor.VariableBlackboard
        );
        BeginAt(actor, fromActor.MovementTransform);
        return actor;
    }

    /// <summary>
    /// Retrieves an actor from the pool, positions it and stores the given blackboard in its variable.
    /// </summary>
    internal static IActor Take(
        SceneObject template,
        ISceneObjectPoolKeeper pool,
        Transform origin,
        IVariableBlackboardCVK blackboardKey,
        IVariableBlackboard? blackboard
    )
    {
        var instance =
            pool.Retrieve(template)
            ?? throw new InvalidOperationException($"Could not retrieve {template.Name} from its pool.");
        instance.Transform.TeleportWorld(origin);
        var actor =
            instance.GetComponent<IActor>()
            ?? throw new InvalidOperationException($"The template {template.Name} has no actor.");
        if (blackboardKey.Get(actor.VariableBlackboard) is { } variable)
            variable.Value = blackboard;
        return actor;
    }

    internal static void BeginAt(IActor actor, Transform origin)
    {
        actor.MovementTransform.TeleportWorld(origin);
        actor.SceneObject.SetActive(true);
        actor.Begin();
    }
}
