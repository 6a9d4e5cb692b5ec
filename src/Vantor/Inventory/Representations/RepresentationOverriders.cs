/*
 * Puts an item list or a representation keeper into a blackboard under an authored key. Each
 * ApplyOverrides has the key create a variable for the value, then sets it in the blackboard.
 */
namespace Vantor;

public sealed class ItemRepresentationListVBO : VariableBlackboardOverrider
{
    [Serialized]
    private ItemRepresentationListCVK _key;

    [Serialized]
    private ItemRepresentationList _list;

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        blackboard.SetValueOrCreateNewAndSet(_key, _key.CreateVariable(_list));
}

public sealed class InventoryRepresentationKeeperVBO : VariableBlackboardOverrider
{
    [Serialized]
    private InventoryRepresentationKeeperCVK _representationKeeperCVK;

    [Serialized]
    private InventoryRepresentationKeeper _representationKeeper = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        // Fills the keeper before it is published, so that readers don't find an empty table.
        _representationKeeper.Initialize();
        blackboard.SetValueOrCreateNewAndSet(
            _representationKeeperCVK,
            _representationKeeperCVK.CreateVariable(_representationKeeper)
        );
    }
}
