/*
 * Entry sets the obtained flag from the inventory's count and then follows the inventory's
 * changes. A click runs Purchase, which decides by the obtainable and obtained flags, swaps
 * currency for one item and then raises the event. Purchase doesn't write the obtained flag
 * itself; that is left to OnItemChanged.
 */
namespace Vantor;

/// <summary>Buys a card's item when its button is clicked, and keeps the obtained flag equal to whether the player owns it.</summary>
public sealed class StoreItemPurchaseHandlerState : StoreItemCostState
{
    [Serialized]
    private IVariableBlackboardCVK _itemBlackboardCVK;

    [Serialized]
    private boolCVK _isObtainedCVK;

    [Serialized]
    private stringCVK _itemKeyCVK;

    [Serialized]
    private Button _purchasingButton;

    private IVariable<bool> _isObtained;
    private IVariable<string> _itemKey;

    public event Action? onPurchaseConfirmed;

    protected override IVariableBlackboard? CostSource => _itemBlackboardCVK.Get(VariableBlackboard)?.Value;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _isObtained = _isObtainedCVK.Get(VariableBlackboard)!;
        _itemKey = _itemKeyCVK.Get(VariableBlackboard)!;
        _isObtained.Value = Inventory.GetItemCount(_itemKey.Value) > 0;
        this.OnItemChanged(Inventory, (s, key, count) => s.OnItemChanged(key, count));
        this.OnClick(_purchasingButton, s => s.Purchase());
    }

    private void OnItemChanged(string key, int count)
    {
        if (key == _itemKey.Value)
            _isObtained.Value = count > 0;
    }

    private void Purchase()
    {
        // Once the item is owned, a further click leaves the inventory untouched.
        if (!IsObtainable.Value || _isObtained.Value)
            return;
        Inventory.RemoveItem(Currency, (int)MathF.Round(Cost.Value));
        Inventory.AddItem(_itemKey.Value, 1);
        // Raised after both inventory calls, so listeners find the payment and the item already
        // booked.
        onPurchaseConfirmed?.Invoke();
    }
}
