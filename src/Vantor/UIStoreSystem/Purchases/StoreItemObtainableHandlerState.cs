/*
 * Sets the flag once on entry, then again on each change of the cost or of the currency's count.
 * The cost comes from the item's blackboard, which the card's blackboard holds as a value, so
 * CostSource is overridden.
 */
namespace Vantor;

/// <summary>Keeps a card's obtainable flag equal to whether the player can pay.</summary>
public sealed class StoreItemObtainableHandlerState : StoreItemCostState
{
    [Serialized]
    private IVariableBlackboardCVK _itemBlackboardCVK;

    protected override IVariableBlackboard? CostSource => _itemBlackboardCVK.Get(VariableBlackboard)?.Value;

    protected override void OnActorEnter()
    {
        // Binds Cost, Inventory and IsObtainable, which the lines below use.
        base.OnActorEnter();
        this.Subscribe(Cost, (s, _) => s.Evaluate());
        this.OnItemChanged(Inventory, (s, key, count) => s.OnItemChanged(key, count));
        Evaluate();
    }

    private void Evaluate() => IsObtainable.Value = Inventory.CanRemoveItem(Currency, (int)Cost.Value);

    private void OnItemChanged(string key, int count)
    {
        if (key == Currency)
            IsObtainable.Value = count >= (int)Cost.Value;
    }
}
