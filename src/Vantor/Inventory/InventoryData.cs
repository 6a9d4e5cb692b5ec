/*
 * Keeps one count per key text in a single dictionary that the queries and changes share. AddItem,
 * RemoveItem and SetItemCount write the table first and raise their events afterwards, so a
 * listener already reads the new count. The config methods, Initialize and Deserialize change the
 * table without raising events. For saving, BeforeStore writes the table into the serialized
 * fields, and AfterLoad rebuilds it from the JSON text.
 */
using System.Text.Json;

namespace Vantor;

/// <summary>A table of item counts. It is saved with the blackboard whose variable holds it; its listeners are not.</summary>
public sealed class InventoryData : IInventory, IStoreNotice, IRequiredValue
{
    /// <summary>A higher saved count could overflow into a negative balance.</summary>
    public const int MaxSavedCount = 999_999_999;

    [Serialized]
    private string _serializedJson_itemDictionary = "";

    [Serialized]
    private List<EngineObject> _serializedObject_itemDictionary = [];

    /// <summary>
    /// Decides whether RemoveItem and RemoveAll drop emptied entries or keep them at 0.
    /// SetItemCount ignores it: setting 0 keeps the entry.
    /// </summary>
    [Serialized]
    private bool _autoRemoveKeysOnZeroAmount;

    [Serialized]
    private string _displayName = "";

    /// <summary>
    /// Initialize, Deserialize and EqualizeFromConfig replace this object, so a reference kept
    /// elsewhere would go stale.
    /// </summary>
    private StringIntDictionary _itemDictionary = [];

    public event Action<string, int>? onItemAdded;
    public event Action<string, int>? onItemRemoved;

    /// <summary>Carries the key and its new count.</summary>
    public event Action<string, int>? onItemChanged;
    public event Action<string>? onKeyRemoved;
    public event Action? onRemoveAll;

    /// <summary>Never raised: entries are created silently.</summary>
    public event Action<string>? onKeyAdded
    {
        add { }
        remove { }
    }

    public string DisplayName => _displayName;
    /// <summary>
    /// Adds with a plain +, which wraps on overflow in an unchecked context, where LINQ's Sum would
    /// throw.
    /// </summary>
    public int TotalItemCount => _itemDictionary.Values.Aggregate(0, static (sum, count) => sum + count);
    public int ItemKeyCount => _itemDictionary.Count;
    /// <summary>
    /// Copies the keys, so that a caller can change the table while looping over them, as RemoveAll
    /// does.
    /// </summary>
    public string[] AvailableItemKeys => [.. _itemDictionary.Keys];

    public int GetItemCount(string itemKey) => _itemDictionary.GetValueOrDefault(itemKey);

    /// <summary>Also true for an entry that holds 0.</summary>
    public bool ContainsKey(string key) => _itemDictionary.ContainsKey(key);

    public bool CanAddItem(string itemKey, int count) => true;

    /// <summary>
    /// With 3 held, 3 passes and 4 fails. A missing key fails even for a count of 0.
    /// </summary>
    public bool CanRemoveItem(string itemKey, int count) =>
        _itemDictionary.TryGetValue(itemKey, out var held) && held >= count;

    public int AddItem(string itemKey, int count)
    {
        // A missing key counts as 0, so the first add creates the entry.
        _itemDictionary[itemKey] = GetItemCount(itemKey) + count;
        onItemAdded?.Invoke(itemKey, count);
        // Reads the count again, because an onItemAdded listener may have changed it.
        onItemChanged?.Invoke(itemKey, GetItemCount(itemKey));
        return count;
    }

    /// <summary>Removes at most what is held, and returns that amount.</summary>
    public int RemoveItem(string itemKey, int count)
    {
        if (!_itemDictionary.TryGetValue(itemKey, out var held))
        {
            Log.Info("Key no longer exists");
            return 0;
        }
        // With 3 held and 5 requested, this takes 3, leaves 0 and returns 3.
        count = Math.Min(count, held);
        _itemDictionary[itemKey] = held - count;
        onItemRemoved?.Invoke(itemKey, count);
        onItemChanged?.Invoke(itemKey, GetItemCount(itemKey));
        // A listener above may have refilled or removed the entry. Reading the count again spares
        // a refilled one, and the result of Remove prevents an onKeyRemoved for one that is
        // already gone.
        if (_autoRemoveKeysOnZeroAmount && GetItemCount(itemKey) == 0 && _itemDictionary.Remove(itemKey))
            onKeyRemoved?.Invoke(itemKey);
        return count;
    }

    /// <summary>Raises no event for a new key.</summary>
    public int SetItemCount(string itemKey, int count)
    {
        // The fallback is the new count itself, so a missing key gives a change of 0 and is stored
        // silently. Going from 5 to 2 gives -3, which raises onItemRemoved with 3.
        var change = count - _itemDictionary.GetValueOrDefault(itemKey, count);
        _itemDictionary[itemKey] = count;
        if (change == 0)
            return count;
        (change > 0 ? onItemAdded : onItemRemoved)?.Invoke(itemKey, Math.Abs(change));
        onItemChanged?.Invoke(itemKey, count);
        return count;
    }

    public int SetItemCount(IKeyProvider<string> keyProvider, int count) => SetItemCount(keyProvider.Key, count);

    public void RemoveAll()
    {
        // After Clear the loop below finds no keys; without it, each key stays known with a count
        // of 0. Listeners get onRemoveAll alone, not an event per key.
        if (_autoRemoveKeysOnZeroAmount)
            _itemDictionary.Clear();
        foreach (var key in AvailableItemKeys)
            _itemDictionary[key] = 0;
        onRemoveAll?.Invoke();
    }

    public void Initialize(StringIntDictionary? defaultDictionary)
    {
        // Copies the entries into a new table, so later changes here don't reach the caller's
        // dictionary. Null gives an empty table.
        _itemDictionary = [];
        foreach (var (key, count) in defaultDictionary ?? [])
            _itemDictionary[key] = count;
    }

    public void AddItemsFromConfig(CD_ItemCountConfig config)
    {
        foreach (var (key, count) in config.GetDictionary())
            _itemDictionary[key] = GetItemCount(key) + count;
    }

    public void SetItemsFromConfig(CD_ItemCountConfig config)
    {
        foreach (var (key, count) in config.GetDictionary())
            _itemDictionary[key] = count;
    }

    /// <summary>
    /// Drops whole entries whatever they hold; the counts in the config are not subtracted.
    /// </summary>
    public void RemoveItemsByConfig(CD_ItemCountConfig config)
    {
        foreach (var key in config.GetDictionary().Keys)
            _itemDictionary.Remove(key);
    }

    /// <summary>
    /// Replaces the whole table, so keys that the config lacks disappear, whereas
    /// SetItemsFromConfig leaves them.
    /// </summary>
    public void EqualizeFromConfig(CD_ItemCountConfig config) => _itemDictionary = config.GetDictionary();

    public void Serialize() =>
        VSerialization.SerixSerialize(
            _itemDictionary,
            out _serializedObject_itemDictionary,
            out _serializedJson_itemDictionary
        );

    /// <summary>Reads the table entry by entry, so that a corrupt entry doesn't affect the others.</summary>
    public void Deserialize()
    {
        _itemDictionary = [];
        if (string.IsNullOrEmpty(_serializedJson_itemDictionary))
            return;
        using var table = JsonDocument.Parse(_serializedJson_itemDictionary);
        // A wrong root fails the whole load, while a bad entry is only skipped. The table is
        // already empty by then.
        if (table.RootElement.ValueKind != JsonValueKind.Array)
            throw new JsonException("The item table is not a list.");
        foreach (var entry in table.RootElement.EnumerateArray())
        {
            if (ReadEntry(entry) is var (key, count))
                _itemDictionary[key] = count;
            else
                Log.Warning($"Skipped the invalid inventory entry {entry}");
        }
    }

    void IStoreNotice.BeforeStore() => Serialize();

    void IStoreNotice.AfterLoad() => Deserialize();

    /// <summary>
    /// Accepts exactly a text and a number, such as ["a", 5]. A fraction like 2.5, a number beyond
    /// the int range or a negative count gives null, and 1,500,000,000 is lowered to MaxSavedCount.
    /// </summary>
    private static (string Key, int Count)? ReadEntry(JsonElement entry) =>
        entry.ValueKind == JsonValueKind.Array
        && entry.EnumerateArray().ToArray()
            is [{ ValueKind: JsonValueKind.String } key, { ValueKind: JsonValueKind.Number } number]
        && number.TryGetInt32(out var count)
        && count >= 0
            ? (key.GetString()!, Math.Min(count, MaxSavedCount))
            : null;
}
