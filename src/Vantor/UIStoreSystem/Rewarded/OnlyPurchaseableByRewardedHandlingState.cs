namespace Vantor;

/// <summary>Keeps a flag that is true while the player lacks the coins for a card's item.</summary>
public sealed class OnlyPurchaseableByRewardedHandlingState : InventoryItemState
{
    [Serialized]
    private ItemKeyProvider _currencyKey;

    [Serialized]
    private RelationVariableField<boolCVK, bool> _isOnlyPurchasableByRewarded = new();

    /// <summary>The item has one price instead of one for each level.</summary>
    [Serialized]
    private bool _costIsSingular;

    [Serialized]
    private RelationVariableField<floatCVK, float> _cost = new();

    [Serialized]
    private RelationVariableField<ListintCVK, List<int>> _costList = new();

    private int Price =>
        _costIsSingular ? (int)MathF.Round(_cost.Value) : _costList.Value[Math.Min(Level, _costList.Value.Count - 1)];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _isOnlyPurchasableByRewarded.Get(VariableBlackboard);
        if (_costIsSingular)
            _cost.Get(VariableBlackboard);
        else
            _costList.Get(VariableBlackboard);
        Evaluate();
        this.OnItemChanged(Inventory, (s, key, _) => s.OnItemChanged(key));
    }

    private void OnItemChanged(string key)
    {
        if (key == ItemKey || key == _currencyKey.Key)
            Evaluate();
    }

    private void Evaluate() => _isOnlyPurchasableByRewarded.Value = Inventory.GetItemCount(_currencyKey.Key) < Price;
}
