namespace Vantor;

/// <summary>Counts items by their key text.</summary>
public interface IInventory
{
    string DisplayName { get; }

    /// <summary>Carries the key and the amount added.</summary>
    event Action<string, int>? onItemAdded;

    /// <summary>Carries the key and the amount removed.</summary>
    event Action<string, int>? onItemRemoved;
    event Action<string>? onKeyAdded;
    event Action<string>? onKeyRemoved;
    event Action? onRemoveAll;

    int TotalItemCount { get; }
    int ItemKeyCount { get; }
    string[] AvailableItemKeys { get; }

    int GetItemCount(string itemKey);
    bool ContainsKey(string key);
    bool CanAddItem(string itemKey, int count);
    bool CanRemoveItem(string itemKey, int count);
    int AddItem(string itemKey, int count);
    int RemoveItem(string itemKey, int count);
    void RemoveAll();
    void Initialize(StringIntDictionary? defaultDictionary);
}
