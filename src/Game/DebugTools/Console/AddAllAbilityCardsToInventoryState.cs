/*
 * Resolves the inventory from the blackboard on enter, then gives the console a container bound to
 * that inventory and the serialized card list.
 */
namespace Game;

/// <summary>Adds a console button that grants every ability card.</summary>
public sealed class AddAllAbilityCardsToInventoryState : MonoStateComponent
{
    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _inventoryData = new();

    [Serialized]
    private List<ItemKeyProvider> _abilityKeyList = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _inventoryData.Get(VariableBlackboard);
        DebugConsole.AddOptionContainer(new DevconsoleGenericItemCommands(_inventoryData.Value, _abilityKeyList));
    }

    [DisplayName("Cards")]
    private sealed class DevconsoleGenericItemCommands(InventoryData inventory, List<ItemKeyProvider> cards)
    {
        /// <summary>
        /// Adds one of each listed card per press, so a second press adds another, and a card
        /// listed twice is added twice.
        /// </summary>
        public void GetAllAbilityCards() => cards.ForEach(card => inventory.AddItem(card.Key, 1));
    }
}
