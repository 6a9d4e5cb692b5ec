namespace Vantor;

/// <summary>An item and the blackboard that holds its price, icon and templates.</summary>
public record struct ItemKPToSVBPair(
    [field: Serialized] ItemKeyProvider KeyProvider,
    [field: Serialized] BaseScriptableVariableBlackboard SVB
);

/// <summary>Items in display order. Sub-lists must form a tree.</summary>
public sealed class ItemRepresentationList : DataAsset
{
    [Serialized]
    private List<ItemKPToSVBPair> _pairs = [];

    [Serialized]
    private List<ItemRepresentationList> _subLists = [];

    public List<ItemKPToSVBPair> Pairs
    {
        get => _pairs;
        set => _pairs = value;
    }
    public List<ItemRepresentationList> SubLists
    {
        get => _subLists;
        set => _subLists = value;
    }

    /// <summary>Its own pairs, then those of its sub-lists, depth first.</summary>
    public List<ItemKPToSVBPair> GetRepresentationsWithSubLists() =>
        [.. _pairs, .. _subLists.SelectMany(static list => list.GetRepresentationsWithSubLists())];
}
