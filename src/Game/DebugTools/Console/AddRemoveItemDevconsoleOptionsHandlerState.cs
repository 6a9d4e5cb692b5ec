/*
 * Builds two console containers on enter, once the inventory and the item table are resolved. One
 * translates a short command to an item key through a dictionary, the other takes the key as typed
 * and can also set every item in the table. The typed add, remove and set options share Edit,
 * which filters the input before it calls the inventory method passed to it.
 */
namespace Game;

/// <summary>Adds console options that edit the inventory, by short command or by full item key.</summary>
public sealed class AddRemoveItemDevconsoleOptionsHandlerState : MonoStateComponent
{
    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _inventoryData = new();

    /// <summary>The table of all items.</summary>
    [Serialized]
    private VarField<InventoryRepresentationKeeperCVK, InventoryRepresentationKeeper> _repKeeper = new();

    [Serialized]
    private ItemKeyProvider _mainCurrencyKey;

    /// <summary>Short names that testers type in place of full item keys.</summary>
    [Serialized]
    private List<CommandSetup> _commands = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _inventoryData.Get(VariableBlackboard);
        _repKeeper.Get(VariableBlackboard);
        var itemsByCommand = new Dictionary<string, string>();
        // The first entry for a command wins; a later duplicate is logged and ignored, and the
        // remaining entries are still read.
        foreach (var (command, item) in _commands)
            if (!itemsByCommand.TryAdd(command, item.Key))
                Log.Error($"The console command {command} is listed twice", this);
        DebugConsole.AddOptionContainer(
            new DevconsoleItemCommands(itemsByCommand, _inventoryData.Value, _mainCurrencyKey.Key)
        );
        DebugConsole.AddOptionContainer(new DevconsoleGenericItemCommands(_repKeeper.Value, _inventoryData.Value));
    }

    /// <summary>Does nothing without an item; negative counts count as 0.</summary>
    private static void Edit(Func<string, int, int> operation, string? itemKey, int count)
    {
        // A count of -5 becomes 0, so setting an item to -5 sets it to 0, and adding -5 cannot
        // turn into a removal.
        if (!string.IsNullOrEmpty(itemKey))
            operation(itemKey, Math.Max(0, count));
    }

    private record struct CommandSetup(
        [field: Serialized] string Command,
        [field: Serialized] ItemKeyProvider ItemKeyProvider
    );

    [DisplayName("Items")]
    private sealed class DevconsoleItemCommands(
        Dictionary<string, string> itemsByCommand,
        InventoryData inventory,
        string mainCurrencyID
    )
    {
        public string ItemFastID { get; set; } = "";

        public int ItemCount { get; set; }

        /// <summary>
        /// An unknown command gives null, which Edit ignores, so a typing mistake changes nothing.
        /// </summary>
        private string? Item => itemsByCommand.GetValueOrDefault(ItemFastID);

        public void AddItem() => Edit(inventory.AddItem, Item, ItemCount);

        public void RemoveItem() => Edit(inventory.RemoveItem, Item, ItemCount);

        public void SetItem() => Edit(inventory.SetItemCount, Item, ItemCount);

        public int MainCurrencyCount { get; set; }

        public void SetMainCurrency() => Edit(inventory.SetItemCount, mainCurrencyID, MainCurrencyCount);

        /// <summary>
        /// Sets the count to exactly 1,000,000, whatever it was before.
        /// </summary>
        public void AddMillionOfMainCurrency() => inventory.SetItemCount(mainCurrencyID, 1_000_000);
    }

    [DisplayName("Items by key")]
    private sealed class DevconsoleGenericItemCommands(
        InventoryRepresentationKeeper representations,
        InventoryData inventory
    )
    {
        public string ItemFullID { get; set; } = "";

        public int ItemFullCount { get; set; }

        /// <summary>
        /// The key is passed on as typed, without a lookup in the item table.
        /// </summary>
        public void AddItem() => Edit(inventory.AddItem, ItemFullID, ItemFullCount);

        public void RemoveItem() => Edit(inventory.RemoveItem, ItemFullID, ItemFullCount);

        public void SetItem() => Edit(inventory.SetItemCount, ItemFullID, ItemFullCount);

        public void AddAllItems() => SetAll(1);

        public void RemoveAllItems() => SetAll(0);

        private void SetAll(int count)
        {
            // Walks the item table and not the inventory, so an item that the table lacks keeps
            // its count.
            foreach (var itemKey in representations.Dictionary.Keys)
                inventory.SetItemCount(itemKey, count);
        }
    }
}
