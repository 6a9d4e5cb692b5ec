namespace Vantor;

/// <summary>
/// Finds the world object template for a category: the selected item's, or else that of a random owned item.
/// </summary>
public class StoreItemsHelper : MonoStateComponent
{
    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> inventoryData = new();

    [Serialized]
    private VarField<InventoryRepresentationKeeperCVK, InventoryRepresentationKeeper> inventoryRepKeeper = new();

    [Serialized]
    private CategorySelectedKeyField[] categorySelectedKeyFields = [];

    /// <summary>Key of the world object template in an item's blackboard.</summary>
    [Serialized]
    private SceneObjectCVK itemUsablePrefabCVK;

    [Serialized]
    private stringCVK itemCategoryCVK;

    private readonly List<IMarketVisualReciever> visualRecievers = [];
    private readonly Dictionary<string, stringCVK?> categorySelectedItemKeyDictionary = [];

    /// <param name="SelectedItemCVK">Holds the selected item's key, in the inventory's blackboard.</param>
    public record struct CategorySelectedKeyField(
        [field: Serialized] string CategoryName,
        [field: Serialized] stringCVK? SelectedItemCVK
    );

    public virtual void Initialize()
    {
        inventoryData.Get(VariableBlackboard);
        inventoryRepKeeper.Get(VariableBlackboard);
        categorySelectedItemKeyDictionary.Clear();
        foreach (var (category, selected) in categorySelectedKeyFields)
            categorySelectedItemKeyDictionary.TryAdd(category, selected);
    }

    public virtual void AssignVisualReciever(IMarketVisualReciever visualReciever)
    {
        if (!visualRecievers.Contains(visualReciever))
            visualRecievers.Add(visualReciever);
        visualReciever.RefreshVisual(GetDynamicUsablePrefab(visualReciever.DefaultVisual!));
    }

    public void UnassignVisualReciever(IMarketVisualReciever visualReciever) => visualRecievers.Remove(visualReciever);

    /// <summary>The reference item names the category, and counts as owned from now on.</summary>
    public virtual SceneObject? GetDynamicUsablePrefab(ItemKeyProvider referenceKeyProvider)
    {
        var category = GetCategory(referenceKeyProvider.Key);
        if (!HasItem(referenceKeyProvider.Key))
            inventoryData.Value.AddItem(referenceKeyProvider.Key, 1);
        var selection = categorySelectedItemKeyDictionary.GetValueOrDefault(category);
        // A corrupt save may select an item that doesn't exist.
        if (
            selection?.GetGlobal(inventoryData.BlackboardKey!)?.Value is { } selected
            && inventoryData.Value.ContainsKey(selected)
            && RepresentationExists(selected)
        )
            return GetUsablePrefab(selected);
        Log.Info("Category : " + category);
        return GetUsablePrefabFromList(GetUsablePrefabsByCategory(category), category, referenceKeyProvider);
    }

    /// <summary>The templates of the category's owned items.</summary>
    public virtual List<SceneObject> GetUsablePrefabsByCategory(string category) =>
        [
            .. from item in inventoryRepKeeper.Value.Dictionary
            where HasItem(item.Key) && item.Value.HasKey(itemUsablePrefabCVK, true) && GetCategory(item.Key) == category
            select GetUsablePrefab(item.Key),
        ];

    /// <summary>A random one; null when the list is empty.</summary>
    public virtual SceneObject? GetUsablePrefabFromList(
        List<SceneObject> usablePrefabsInSameCategory,
        string category,
        ItemKeyProvider referenceKeyProvider
    ) => usablePrefabsInSameCategory.Count > 0 ? usablePrefabsInSameCategory.GetRandom() : null;

    public string GetCategory(string key) => itemCategoryCVK.Get(inventoryRepKeeper.Value[key])?.Value ?? "";

    public SceneObject? GetUsablePrefab(string key) => itemUsablePrefabCVK.Get(inventoryRepKeeper.Value[key])?.Value;

    public SceneObject? GetUsablePrefab(ItemKeyProvider keyProvider) => GetUsablePrefab(keyProvider.Key);

    public bool RepresentationExists(string Key) => inventoryRepKeeper.Value.Contains(Key);

    public bool HasItem(string itemKey) => inventoryData.Value.GetItemCount(itemKey) != 0;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Initialize();
    }
}
