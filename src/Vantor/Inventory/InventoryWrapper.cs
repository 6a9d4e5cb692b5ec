/*
 * Forwards item queries and changes to the InventoryData behind a variable field. Overloads that
 * take an ItemKeyProvider pass on its Key text, so both forms reach the same entries. OnInitialize
 * only registers Bind; the field is resolved when the application-prepared signal arrives, and
 * item calls belong after that.
 */
namespace Vantor;

/// <summary>The player's inventory by item asset or key text, from the application's prepared phase on.</summary>
public sealed class InventoryWrapper : PersistentSingleton<InventoryWrapper>
{
    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _inventoryData = new();

    [Serialized]
    private EventSignalContainer _applicationPreparedSignal;

    /// <summary>
    /// The ! only silences the compiler's null warning; it checks nothing.
    /// </summary>
    public static InventoryWrapper Instance => instance!;

    private InventoryData Data => _inventoryData.Value;

    public int GetItemCount(ItemKeyProvider keyProvider) => GetItemCount(keyProvider.Key);

    public int GetItemCount(string itemKey) => Data.GetItemCount(itemKey);

    public bool DoesItemExistInInventory(ItemKeyProvider keyProvider) => DoesItemExistInInventory(keyProvider.Key);

    public bool DoesItemExistInInventory(string itemKey) => Data.ContainsKey(itemKey);

    /// <summary>Unlike the overload by text, also true for an entry that holds 0.</summary>
    public bool HasItem(ItemKeyProvider keyProvider) => DoesItemExistInInventory(keyProvider);

    public bool HasItem(string itemKey) => GetItemCount(itemKey) > 0;

    public void AddItem(ItemKeyProvider keyProvider, int count) => AddItem(keyProvider.Key, count);

    public void AddItem(string itemKey, int count) => Data.AddItem(itemKey, count);

    public void RemoveItem(ItemKeyProvider keyProvider, int count) => RemoveItem(keyProvider.Key, count);

    public void RemoveItem(string itemKey, int count) => Data.RemoveItem(itemKey, count);

    public void SetItem(ItemKeyProvider keyProvider, int count) => SetItem(keyProvider.Key, count);

    /// <summary>
    /// Sets the count outright instead of adding to it, and a new key raises no event.
    /// </summary>
    public void SetItem(string itemKey, int count) => Data.SetItemCount(itemKey, count);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _applicationPreparedSignal.Register(Bind);
    }

    private void Bind()
    {
        // Unregisters first, so that a repeated signal doesn't bind again.
        _applicationPreparedSignal.Unregister(Bind);
        // Called for its effect, with the result dropped; Data reads the field's Value afterwards.
        _inventoryData.Get(null);
    }
}
