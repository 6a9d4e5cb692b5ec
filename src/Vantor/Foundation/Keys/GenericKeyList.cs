namespace Vantor;

/// <summary>Keys that belong together.</summary>
public sealed class GenericKeyList : DataAsset
{
    [Serialized]
    private List<GenericKey> _genericKeys = [];

    public List<GenericKey> GenericKeys => _genericKeys;
}
