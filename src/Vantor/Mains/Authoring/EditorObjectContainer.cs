/*
 * Stores objects and object lists under string keys, so that one authoring step can save a result
 * that a later step fetches. Each entry keeps the type name beside the value, and the getters
 * compare it with the requested type and log an error on a mismatch. A setter must run before the
 * getter for its key, otherwise the getter logs an error and returns null.
 */
namespace Vantor;

/// <summary>Lets authoring steps share objects by name. It destroys itself during play.</summary>
public sealed class EditorObjectContainer : Component
{
    [Serialized]
    public List<Entry> Values = [];

    [Serialized]
    public List<ListEntry> ListValues = [];

    public void SetValue(string key, EngineObject obj)
    {
        // Removing first keeps one entry per key, so a step that runs again replaces its earlier
        // result.
        Values.RemoveAll(entry => entry.Key == key);
        Values.Add(
            new Entry
            {
                TypeName = obj.GetType().Name,
                Key = key,
                Value = obj,
            }
        );
    }

    public void SetListValue<T>(string key, List<T> list)
        where T : EngineObject
    {
        ListValues.RemoveAll(entry => entry.Key == key);
        ListValues.Add(
            new ListEntry
            {
                TypeName = ListName<T>(),
                Key = key,
                Value = [.. list],
            }
        );
    }

    public T? GetValue<T>(string key)
        where T : EngineObject
    {
        // Find returns a default struct when the key is missing, so TypeName is null, which Check
        // reports as a missing key.
        var entry = Values.Find(entry => entry.Key == key);
        Check(key, entry.TypeName, typeof(T).Name, typeof(T).Name);
        return entry.Value as T;
    }

    public List<T>? GetListValue<T>(string key)
        where T : EngineObject
    {
        var entry = ListValues.Find(entry => entry.Key == key);
        Check(key, entry.TypeName, ListName<T>(), typeof(T).Name);
        return entry.Value?.OfType<T>().ToList();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Destroy(this);
    }

    private static string ListName<T>() => $"List<{typeof(T).Name}>";

    /// <summary>
    /// Logs without throwing, and compares exact type names. An entry saved from a derived class
    /// and requested as its base logs a mismatch, yet the cast in GetValue still returns the
    /// object.
    /// </summary>
    private void Check(string key, string? storedType, string requestedType, string requestedName)
    {
        if (storedType is null)
            Log.Error($"{key} doesn't exist!", this);
        else if (storedType != requestedType)
            Log.Error($"Object type mismatch with {key} being a {storedType} but requested is {requestedName}", this);
    }

    public record struct Entry
    {
        [Serialized]
        public string TypeName;

        [Serialized]
        public string Key;

        [Serialized]
        public EngineObject Value;
    }

    public record struct ListEntry
    {
        [Serialized]
        public string TypeName;

        [Serialized]
        public string Key;

        [Serialized]
        public List<EngineObject> Value;
    }
}
