namespace Vantor;

/// <summary>
/// A path of relation keys. The first applies to the starting main, and each later one to the previous relative.
/// </summary>
public class VantAssetRelationStack : DataAsset
{
    [Serialized]
    private RelationKey[] _stack = [];

    public RelationKey[] Stack => _stack;
}
