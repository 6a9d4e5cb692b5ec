namespace Vantor;

/// <summary>A list of variable keys that several blackboards can share.</summary>
public sealed class CVKList : DataAsset
{
    [Serialized]
    private List<CustomVariableKey?> _keys = [];

    public List<CustomVariableKey?> Keys => _keys;

    /// <summary>Removes duplicate keys, keeping the first occurrence.</summary>
    public void MakeUnique()
    {
        var keys = _keys.Distinct().ToList();
        _keys.Clear();
        _keys.AddRange(keys);
    }
}
