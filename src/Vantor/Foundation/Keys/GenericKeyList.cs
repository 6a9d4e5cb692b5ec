namespace Vantor;

/// <summary>A reusable list of keys.</summary>
public sealed class GenericKeyList : DataAsset
{
    [Serialized]
    private List<GenericKey> _genericKeys = [];

    public List<GenericKey> GenericKeys => _genericKeys;
}
