/*
 * Turns each authored pair into a variable that its key creates, then stores it in the blackboard.
 * Subclasses choose the value type, convert values through ValueFor and expose typed access built
 * on TryGet and Put. Applying can empty the list, so entries read or added afterwards belong to
 * the next application.
 */
namespace Vantor;

/// <summary>
/// Holds values for keys of any type. During play they are applied only once; a template keeps them for its copies.
/// </summary>
public abstract class InstallListOverrider<TValue> : VariableBlackboardOverrider
{
    [Serialized]
    public List<InstallEntry<TValue>> InstallList = [];

    public void Clear() => InstallList.Clear();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        foreach (var (key, value) in InstallList)
        {
            if (blackboard.Refuses(key))
                continue;
            // Guards each entry separately, so one mismatch is logged and the rest still apply. It
            // also covers ValueFor, whose cast fails when a list value is paired with a key that
            // is not a list key.
            try
            {
                var variable = key.CreateBaseVariable();
                variable.BoxedValue = ValueFor(key, value);
                blackboard.SetValueOrCreateNewAndSet(key, variable);
            }
            catch (InvalidCastException)
            {
                Log.Error($"{value} does not match the type of {key}", this);
            }
        }
        // Clearing waits until the loop ends, because changing the list during enumeration would
        // throw. Outside play the authored entries stay.
        if (Application.IsPlaying && !SceneObject.IsTemplate)
            InstallList.Clear();
    }

    protected abstract object? ValueFor(CustomVariableKey key, TValue value);

    protected bool TryGet(CustomVariableKey key, out TValue value)
    {
        var index = InstallList.FindIndex(entry => entry.Key == key);
        // Without a match FindIndex gives -1, and value becomes the type's default, which callers
        // must not use when the result is false.
        value = index < 0 ? default! : InstallList[index].Value;
        return index >= 0;
    }

    /// <summary>Replaces any existing entry for the key and appends the new one.</summary>
    protected void Put(CustomVariableKey key, TValue value)
    {
        InstallList.RemoveAll(entry => entry.Key == key);
        InstallList.Add(new InstallEntry<TValue> { Key = key, Value = value });
    }
}

public record struct InstallEntry<TValue>
{
    [Serialized]
    public CustomVariableKey? Key;

    [Serialized]
    public TValue Value;

    public readonly void Deconstruct(out CustomVariableKey? key, out TValue value) => (key, value) = (Key, Value);
}

public sealed class ObjectVariableOverrider : InstallListOverrider<EngineObject?>
{
    public void Add(CustomVariableKey key, EngineObject? value) => Put(key, value);

    /// <summary>
    /// Null means either that the key has no entry or that its entry holds null.
    /// </summary>
    public EngineObject? Get(CustomVariableKey key) => TryGet(key, out var value) ? value : null;

    protected override object? ValueFor(CustomVariableKey key, EngineObject? value) => value;
}

public sealed class ObjectListVariableOverrider : InstallListOverrider<List<EngineObject?>>
{
    public void AddOrReplace(CustomVariableKey key, List<EngineObject?> value) => Put(key, value);

    /// <summary>
    /// A found list is the stored instance, so edits to it change the entry; the empty fallback is
    /// new and belongs to no entry.
    /// </summary>
    public List<EngineObject?> Get(CustomVariableKey key) => TryGet(key, out var value) ? value : [];

    /// <summary>Builds a new list of the key's value type.</summary>
    protected override object? ValueFor(CustomVariableKey key, List<EngineObject?> value) =>
        ((IListCustomVariableKey)key).GetTypedBoxedListFromObjectList(value.GetBoxedArray());
}
