/*
 * Makes global blackboards findable by key asset or by string ID. Add and Remove change both maps
 * and then raise an event that carries the key. The GetVariable and GetVariableBoxed overloads
 * chain a blackboard lookup with a variable lookup, and log an error when the blackboard is
 * missing. All state is static and is emptied, subscribers included, by the callback given to
 * Runtime.OnReset.
 */
namespace Vantor;

/// <summary>
/// Registry of global blackboards. Adding under an existing key replaces the previous blackboard, and removing a key
/// removes the one currently registered.
/// </summary>
public static class GlobalBlackboardKeeper
{
    private static readonly Dictionary<BlackboardKey, IVariableBlackboard> ByKey = [];
    private static readonly Dictionary<string, IVariableBlackboard> ById = [];
    private static readonly CallbackList<Action<BlackboardKey>> Added = new();
    private static readonly CallbackList<Action<BlackboardKey>> Removed = new();

    static GlobalBlackboardKeeper() =>
        Runtime.OnReset(() =>
        {
            ByKey.Clear();
            ById.Clear();
            Added.Clear();
            Removed.Clear();
        });

    public static event Action<BlackboardKey> onBlackboardAdded
    {
        add => Added.Add(value);
        remove => Added.Remove(value);
    }

    public static event Action<BlackboardKey> onBlackboardRemoved
    {
        add => Removed.Add(value);
        remove => Removed.Remove(value);
    }

    public static IReadOnlyDictionary<BlackboardKey, IVariableBlackboard> AllBlackboards => ByKey;

    public static void Add(BlackboardKey key, IVariableBlackboard bb)
    {
        ByKey[key] = bb;
        // The ID is read at the time of the call, so it must not change between Add and Remove, or
        // the entry under the old ID stays behind.
        ById[key.BlackboardID] = bb;
        // Raised after both maps are set, so a handler can already get the blackboard; replacing
        // one raises it too.
        Added.Raise(key);
    }

    public static void Remove(BlackboardKey key)
    {
        ByKey.Remove(key);
        ById.Remove(key.BlackboardID);
        // By now neither map finds the key. This is raised even if the key was not registered.
        Removed.Raise(key);
    }

    public static bool Contains(BlackboardKey? key) => key is not null && ByKey.ContainsKey(key);

    public static bool Contains(string key) => ById.ContainsKey(key);

    /// <summary>Returns null if no blackboard is registered under the key.</summary>
    public static IVariableBlackboard? Get(BlackboardKey? key) => key is null ? null : ByKey.GetValueOrDefault(key);

    public static IVariableBlackboard? Get(string key) => ById.GetValueOrDefault(key);

    /// <summary>
    /// A null key counts as a missing blackboard: it logs the error and returns null. The false
    /// asks the blackboard not to add a missing variable.
    /// </summary>
    public static IVariable<T>? GetVariable<T>(BlackboardKey? keyBB, IVariableKeyProvider<T> keyVar) =>
        Required(Get(keyBB), keyBB?.BlackboardID)?.Get(keyVar, false);

    public static IVariable<T>? GetVariable<T>(string keyBB, IVariableKeyProvider<T> keyVar) =>
        Required(Get(keyBB), keyBB)?.Get(keyVar, false);

    public static IVariable? GetVariableBoxed(BlackboardKey? keyBB, IVariableKeyProvider keyVar) =>
        Required(Get(keyBB), keyBB?.BlackboardID)?.GetBoxed(keyVar);

    public static IVariable? GetVariableBoxed(string keyBB, IVariableKeyProvider keyVar) =>
        Required(Get(keyBB), keyBB)?.GetBoxed(keyVar);

    /// <summary>
    /// Logs and passes null on instead of throwing, so callers can continue with a null-conditional
    /// call.
    /// </summary>
    private static IVariableBlackboard? Required(IVariableBlackboard? blackboard, string? id)
    {
        if (blackboard is null)
            Log.Error($"No blackboard is registered under the key {id}");
        return blackboard;
    }
}
