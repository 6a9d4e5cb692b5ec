/*
 * Flattens the serialized lists and their sub-lists into one dictionary from key text to
 * blackboard. Initialize must run before lookups, because the dictionary starts empty.
 */
namespace Vantor;

/// <summary>Finds an item's blackboard by its key text.</summary>
public sealed class InventoryRepresentationKeeper
{
    [Serialized]
    private List<ItemRepresentationList> _itemRepresentationLists = [];

    public Dictionary<string, BaseScriptableVariableBlackboard> Dictionary { get; private set; } = [];

    public BaseScriptableVariableBlackboard this[string key]
    {
        // Throws for an unknown key, so check Contains first. The setter overwrites, unlike
        // Initialize.
        get => Dictionary[key];
        set => Dictionary[key] = value;
    }

    public bool Contains(string key) => Dictionary.ContainsKey(key);

    /// <summary>Rebuilds the table; the first list that names an item wins.</summary>
    public void Initialize()
    {
        Dictionary = [];
        foreach (var list in _itemRepresentationLists)
        foreach (var (item, blackboard) in list.GetRepresentationsWithSubLists())
        {
            // A blackboard is initialized here only if its item enters the table; that of a
            // repeated key is logged and left alone.
            if (Dictionary.TryAdd(item.Key, blackboard))
                blackboard.InitializeStandard();
            else
                Log.Info(
                    $"Key = {item.Key} was re-added again, this should not be happening,"
                        + "if this was intentional disregard this but know that you should not do that!"
                );
        }
    }
}
