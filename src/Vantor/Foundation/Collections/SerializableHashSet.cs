namespace Vantor;

/// <summary>
/// A set that can be stored as JSON. The owner calls <see cref="Serialize"/> before saving and
/// <see cref="Deserialize"/> after loading.
/// </summary>
public sealed class SerializableHashSet<T> : HashSet<T>
{
    [Serialized]
    private string _serializedJson_set = "";

    /// <summary>Engine objects that the JSON refers to by index.</summary>
    [Serialized]
    private List<EngineObject> _serializedObject_set = [];

    public void Serialize() =>
        VSerialization.SerixSerialize<List<T>>([.. this], out _serializedObject_set, out _serializedJson_set);

    public void Deserialize()
    {
        var items = new List<T>();
        if (_serializedJson_set != "")
            VSerialization.SerixDeserialize(ref items, _serializedObject_set, _serializedJson_set);
        Clear();
        UnionWith(items);
    }
}
