/*
 * Keeps a static table from key assets to blackboards, emptied on every runtime reset.
 */
namespace Vantor;

/// <summary>The blackboards that any part of the system reaches by name.</summary>
public static class GlobalBlackboardKeeper
{
    private static readonly Dictionary<BlackboardKey, IVariableBlackboard> Blackboards = [];

    static GlobalBlackboardKeeper() => Runtime.OnReset(Blackboards.Clear);

    /// <summary>
    /// Replaces a blackboard already registered under the key instead of throwing.
    /// </summary>
    public static void Add(BlackboardKey key, IVariableBlackboard blackboard) => Blackboards[key] = blackboard;

    public static void Remove(BlackboardKey key) => Blackboards.Remove(key);

    public static bool Contains(BlackboardKey key) => Blackboards.ContainsKey(key);

    /// <summary>
    /// Returns null for an unregistered key.
    /// </summary>
    public static IVariableBlackboard? Get(BlackboardKey key) => Blackboards.GetValueOrDefault(key);
}
