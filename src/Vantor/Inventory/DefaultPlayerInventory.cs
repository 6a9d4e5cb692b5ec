/*
 * Wraps the inventory data of a persistent singleton in static methods and events. Calls that read
 * or change items go through Data, which needs an instance, while unsubscribing goes through
 * ExistingData and does nothing if there is none. Once the injected phase has run, every change
 * reported by the data is also passed to the callbacks registered for that one item.
 */
namespace Vantor;

/// <summary>Static access to the player's inventory, from the application's injected phase on.</summary>
public sealed class DefaultPlayerInventory : InjectionPersistentSingleton<DefaultPlayerInventory>
{
    /// <summary>
    /// Static, so callbacks can be registered before the singleton exists and stay when it is
    /// destroyed. A value becomes null once its last callback is removed.
    /// </summary>
    private static readonly Dictionary<string, Action<int>?> _ChangeEventDictionary = [];

    [Serialized]
    private VarField<InventoryRepresentationKeeperCVK, InventoryRepresentationKeeper> _representationKeeper = new();

    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _inventoryData = new();

    /// <summary>
    /// Static state outlives the instance, so the callbacks have to be cleared explicitly on a
    /// reset.
    /// </summary>
    static DefaultPlayerInventory() => Runtime.OnReset(_ChangeEventDictionary.Clear);

    public static event Action<string, int> onItemAdded
    {
        add => Data.onItemAdded += value;
        remove => ExistingData?.onItemAdded -= value;
    }

    public static event Action<string, int> onItemRemoved
    {
        add => Data.onItemRemoved += value;
        remove => ExistingData?.onItemRemoved -= value;
    }

    public static event Action<string, int> onItemChanged
    {
        add => Data.onItemChanged += value;
        remove => ExistingData?.onItemChanged -= value;
    }

    public static InventoryData Data => instance!._inventoryData.Value;
    public static InventoryRepresentationKeeper RepresentationKeeper => instance!._representationKeeper.Value;

    /// <summary>Unsubscribing during teardown must not create the singleton again.</summary>
    private static InventoryData? ExistingData => Existing?._inventoryData.Variable?.Value;

    public static int GetItemCount(ItemKeyProvider key) => Data.GetItemCount(key.Key);

    /// <returns>The count held afterwards.</returns>
    public static int SetItemCount(ItemKeyProvider key, int count)
    {
        Data.SetItemCount(key.Key, count);
        // Read back instead of returning the argument, so the result is what the data actually
        // holds.
        return GetItemCount(key);
    }

    /// <returns>The count held afterwards.</returns>
    public static int AddItem(ItemKeyProvider key, int count)
    {
        Data.AddItem(key.Key, count);
        return GetItemCount(key);
    }

    /// <returns>The count held afterwards.</returns>
    public static int RemoveItem(ItemKeyProvider key, int count)
    {
        Data.RemoveItem(key.Key, count);
        return GetItemCount(key);
    }

    /// <summary>Subscribes to the new counts of one item.</summary>
    public static void RegisterChangeEvent(ItemKeyProvider key, Action<int> action) =>
        _ChangeEventDictionary[key.Key] = _ChangeEventDictionary.GetValueOrDefault(key.Key) + action;

    public static void UnregisterChangeEvent(ItemKeyProvider key, Action<int> action)
    {
        // The subtraction reads the entry first and would throw for a key that was never
        // registered.
        if (_ChangeEventDictionary.ContainsKey(key.Key))
            _ChangeEventDictionary[key.Key] -= action;
    }

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        _inventoryData.Get(null);
        _representationKeeper.Get(null);
        // The injected phase can be raised more than once.
        onItemChanged -= OnItemChanged;
        // Removing first leaves exactly one subscription: if the phase were raised twice without
        // it, a single change would call each item callback twice. The removal matches because
        // delegates with the same target and method are equal.
        onItemChanged += OnItemChanged;
    }

    protected override void OnInstanceDestroyedInjected()
    {
        base.OnInstanceDestroyedInjected();
        // Uses this instance's own field instead of the static event, so it does not depend on the
        // singleton still being found; an unresolved variable is skipped.
        _inventoryData.Variable?.Value.onItemChanged -= OnItemChanged;
    }

    /// <summary>
    /// Items without callbacks, or whose callbacks were all removed, yield null here and are
    /// ignored.
    /// </summary>
    private void OnItemChanged(string key, int newTotal) =>
        _ChangeEventDictionary.GetValueOrDefault(key)?.Invoke(newTotal);
}
