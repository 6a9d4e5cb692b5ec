/*
 * Builds actors for the tests: Make puts the components on one scene object and links them, and
 * Hold stores a variable under a key in the blackboard of that actor.
 */
namespace Tests;

internal static class Actors
{
    /// <summary>Creates an actor with its own blackboard and relations.</summary>
    public static MonoActor Make(string name)
    {
        var sceneObject = new SceneObject(name);
        var blackboard = sceneObject.AddComponent<VariableBlackboard>();
        var relations = sceneObject.AddComponent<RelationObject>();
        var actor = sceneObject.AddComponent<MonoActor>();
        // Hold reaches the blackboard through this link, so it has to be in place first.
        Authored.With(actor, "_vantorVariableBlackboard", blackboard);
        Authored.With(relations, "_mainObject", actor);
        return actor;
    }

    public static IVariable<T> Hold<T>(this IActor actor, CustomVariableKey<T> key, T value)
    {
        var variable = key.CreateVariable(value);
        actor.VariableBlackboard.InsertVariable(key, variable);
        return variable;
    }
}
