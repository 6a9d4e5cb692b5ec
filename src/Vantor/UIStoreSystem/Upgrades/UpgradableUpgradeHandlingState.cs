namespace Vantor;

/// <summary>One bought level of an upgrade.</summary>
public record struct UpgradePurchaseArgs(int LevelDelta, int NewLevel, int OldLevel, int TotalCost);

/// <summary>Buys the next level of an upgrade for each click.</summary>
public sealed class UpgradableUpgradeHandlingState : InventoryItemState
{
    [Serialized]
    private List<Button> _normalPurchaseButtons = [];

    [Serialized]
    private ItemKeyProvider _currencyKey;

    /// <summary>The price at each current level; its length is the maximum level.</summary>
    [Serialized]
    private RelationVariableField<ListintCVK, List<int>> _costList = new();

    public event Action<UpgradePurchaseArgs>? onPurchaseConfirmed;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _costList.Get(VariableBlackboard);
        foreach (var button in _normalPurchaseButtons)
            this.OnClick(button, s => s.Purchase());
    }

    private void Purchase()
    {
        if (Level >= _costList.Value.Count)
            return;
        var price = _costList.Value[Level];
        if (!Inventory.CanRemoveItem(_currencyKey.Key, price))
        {
            Log.Info("You cannot purchase this item due to not having enough funds.");
            return;
        }
        Inventory.RemoveItem(_currencyKey.Key, price);
        Inventory.AddItem(ItemKey, 1);
        onPurchaseConfirmed?.Invoke(new(LevelDelta: 1, NewLevel: Level, OldLevel: Level - 1, TotalCost: price));
    }
}
