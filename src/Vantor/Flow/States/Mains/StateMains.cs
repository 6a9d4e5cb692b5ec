namespace Vantor;

/// <summary>Helpers for states that find and initialize other mains.</summary>
internal static class StateMains
{
    /// <summary>Initializes a main with another main's update handler.</summary>
    public static void InitializeLike(this IMainBehaviour main, IMainBehaviour other)
    {
        main.ConfiguredUpdateHandler = other.ConfiguredUpdateHandler;
        main.InitializeIfNot();
    }

    /// <summary>Initializes the main on an object with another main's update handler.</summary>
    public static void InitializeMainLike(this SceneObject sceneObject, IMainBehaviour other)
    {
        if (sceneObject.TryGetComponent<IMainBehaviour>(out var main))
            main.InitializeLike(other);
        else
            Log.Error($"{sceneObject.Name} has no main component", sceneObject);
    }

    /// <summary>Returns the mains of the relatives under the keys. A missing relative is logged and skipped.</summary>
    public static IEnumerable<IMainBehaviour> RelatedMains(this IActor actor, List<RelationKey> keys)
    {
        foreach (var key in keys)
            if (actor.GetRelation(key)?.OwnerMain is { } main)
                yield return main;
            else
                Log.Error($"{actor.Name} has no relative {key.Name}", actor);
    }
}
