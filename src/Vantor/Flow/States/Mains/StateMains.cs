namespace Vantor;

/// <summary>How states reach and prepare the mains of others.</summary>
internal static class StateMains
{
    /// <summary>Initializes a main, which from then on is called in the update groups of the other one.</summary>
    public static void InitializeLike(this IMainBehaviour main, IMainBehaviour other)
    {
        main.ConfiguredUpdateHandler = other.ConfiguredUpdateHandler;
        main.InitializeIfNot();
    }

    /// <summary>Initializes the main on an object.</summary>
    public static void InitializeMainLike(this SceneObject sceneObject, IMainBehaviour other)
    {
        if (sceneObject.TryGetComponent<IMainBehaviour>(out var main))
            main.InitializeLike(other);
        else
            Log.Error($"{sceneObject.Name} should carry a main", sceneObject);
    }

    /// <summary>The mains of the relatives under the keys; a missing one is told and left out.</summary>
    public static IEnumerable<IMainBehaviour> RelatedMains(this IActor actor, List<RelationKey> keys)
    {
        foreach (var key in keys)
            if (actor.GetRelation(key)?.OwnerMain is { } main)
                yield return main;
            else
                Log.Error($"{actor.Name} has no relative {key.Name}", actor);
    }
}
