namespace Vantor;

/// <summary>A card's state that acts on the card's item in an inventory.</summary>
public abstract class InventoryItemState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<stringCVK, string> _itemKey = new();

    [Serialized]
    private RelationVariableField<InventoryDataCVK, InventoryData> _inventoryData = new();

    protected string ItemKey => _itemKey.Value;

    protected InventoryData Inventory => _inventoryData.Value;

    /// <summary>The item's count, which is the level of an upgrade.</summary>
    protected int Level => Math.Max(0, Inventory.GetItemCount(ItemKey));

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _itemKey.Get(VariableBlackboard);
        _inventoryData.Get(VariableBlackboard);
    }
}
