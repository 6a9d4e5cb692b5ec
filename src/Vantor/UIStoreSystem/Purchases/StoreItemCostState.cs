namespace Vantor;

/// <summary>A card's state that needs the player's inventory, the item's cost and the card's obtainable flag.</summary>
public abstract class StoreItemCostState : MonoStateComponent
{
    [Serialized]
    private BlackboardKey _playerInventoryKey;

    [Serialized]
    private InventoryDataCVK _playerInventoryCVK;

    [Serialized]
    private ItemKeyProvider _currencyKey;

    [Serialized]
    private floatCVK _costCVK;

    [Serialized]
    private boolCVK _isObtainableCVK;

    protected InventoryData Inventory { get; private set; }

    protected IVariable<float> Cost { get; private set; }

    protected IVariable<bool> IsObtainable { get; private set; }

    protected string Currency => _currencyKey.Key;

    /// <summary>The blackboard that holds the cost.</summary>
    protected virtual IVariableBlackboard? CostSource => VariableBlackboard;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        Inventory = _playerInventoryCVK.GetGlobal(_playerInventoryKey)!.Value;
        IsObtainable = _isObtainableCVK.Get(VariableBlackboard)!;
        Cost = _costCVK.Get(CostSource)!;
    }
}

/// <summary>Binds the card's variables, and finishes.</summary>
public sealed class ActivateStoreDisplayerState : StoreItemCostState
{
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        FinishIfNot();
    }
}
