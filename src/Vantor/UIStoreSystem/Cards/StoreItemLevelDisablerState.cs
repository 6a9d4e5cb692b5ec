namespace Vantor;

/// <summary>Sets a flag once the item's level is reached or the item is owned.</summary>
public sealed class StoreItemLevelDisablerState : MonoStateComponent
{
    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _inventory = new();

    [Serialized]
    private VarField<stringCVK, string> _itemKey = new();

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>The level from which the item is offered.</summary>
    [Serialized]
    private VarField<intCVK, int> _itemLevel = new();

    /// <summary>Output: the item is available.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _isActive = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _inventory.Get(VariableBlackboard);
        _itemKey.Get(VariableBlackboard);
        _levelIndex.Get(VariableBlackboard);
        _itemLevel.Get(VariableBlackboard);
        _isActive.Get(VariableBlackboard);
        Evaluate();
        this.Subscribe(_levelIndex, (s, _) => s.Evaluate());
    }

    private void Evaluate() =>
        _isActive.Value = _inventory.Value.GetItemCount(_itemKey.Value) >= 1 || _levelIndex.Value >= _itemLevel.Value;
}
