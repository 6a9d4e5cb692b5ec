namespace Vantor;

/// <summary>Installs the inventory that a player without a save file starts with.</summary>
public sealed class InventoryDataVBO : VariableBlackboardOverrider
{
    [Serialized]
    private bool _runtimeSetValue;

    [Serialized]
    private InventoryDataCVK _key;

    [Serialized]
    private InventoryData _value = new();

    /// <summary>Set in the inventory first; easier to author than its serialized table.</summary>
    [Serialized]
    private CD_ItemCountConfig? _startingItems;

    public bool RuntimeSetValue => _runtimeSetValue;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        if (Alive(_startingItems))
            _value.SetItemsFromConfig(_startingItems);
        blackboard.SetValueOrCreateNewAndSet(_key, _key.CreateVariable(_value));
    }
}
