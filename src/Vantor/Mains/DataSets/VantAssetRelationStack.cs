namespace Vantor;

/// <summary>A path of relation keys: the first applies to the starting main, the next to the relative found there.</summary>
public class VantAssetRelationStack : DataAsset
{
    [Serialized]
    private RelationKey[] _stack = [];

    public RelationKey[] Stack => _stack;
}
