namespace Engine;

/// <summary>What the stand-in for remote values answers, by name.</summary>
public sealed class RemoteValueList : DataAsset
{
    [Serialized]
    private Dictionary<string, string> _values = [];

    public IReadOnlyDictionary<string, string> Values => _values;
}
