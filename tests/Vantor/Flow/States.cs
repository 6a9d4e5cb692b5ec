/*
 * Builds keys and state components for tests by writing their fields by name, so no authored asset
 * or scene is needed.
 */
namespace Tests;

internal static class States
{
    /// <summary>
    /// Counts up so that two keys don't share an id.
    /// </summary>
    private static int _keys;

    /// <summary>A key of its own: variables are found by id.</summary>
    public static T Key<T>()
        where T : CustomVariableKey, new() => Authored.With(new T(), "_id", $"key {_keys++}");

    public static T Make<T>(params (string Field, object? Value)[] fields)
        where T : MonoStateComponent
    {
        var state = new SceneObject(typeof(T).Name).AddComponent<T>();
        foreach (var (field, value) in fields)
            Authored.With(state, field, value);
        return state;
    }
}
