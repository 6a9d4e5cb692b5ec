/*
 * Overwrites the count on each entry instead of adding to it, so whatever the player held before
 * is lost. If the inventory variable isn't found, nothing is set.
 */
namespace Game;

/// <summary>Sets the player's currency to a fixed amount.</summary>
public sealed class OnEnterSetItemCountState : MonoStateComponent
{
    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _playerInventory = new();

    [Serialized]
    private ItemKeyProvider _mainCurrencyKey;

    [Serialized]
    private int _initialMainCurrencyAmount;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _playerInventory.Get(VariableBlackboard)?.Value.SetItemCount(_mainCurrencyKey, _initialMainCurrencyAmount);
    }
}
