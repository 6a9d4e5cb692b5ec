namespace Vantor;

public interface IItemKey
{
    string SaveID { get; }
    string ItemCodeName { get; }
}

/// <summary>Identifies an item by save id and code name. A key without a save id is not equal to any key.</summary>
public struct ItemKey(string saveID, string itemCodeName, string keywords = "") : IItemKey, IEquatable<ItemKey>
{
    [Serialized]
    private string _saveID = saveID;

    [Serialized]
    private string _itemCodeName = itemCodeName;

    [Serialized]
    private string _keywords = keywords;

    public string SaveID
    {
        readonly get => _saveID;
        set => _saveID = value;
    }
    public string ItemCodeName
    {
        readonly get => _itemCodeName;
        set => _itemCodeName = value;
    }

    /// <summary>Unlike <see cref="Equals(ItemKey)"/>, true for two keys without a save id.</summary>
    public static bool operator ==(ItemKey left, ItemKey right) =>
        string.IsNullOrEmpty(left._saveID) ? string.IsNullOrEmpty(right._saveID) : left.Equals(right);

    public static bool operator !=(ItemKey left, ItemKey right) => !(left == right);

    public readonly bool Equals(ItemKey other) =>
        !string.IsNullOrEmpty(other._saveID) && _saveID == other._saveID && _itemCodeName == other._itemCodeName;

    public override readonly bool Equals(object? obj) => obj is ItemKey other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(_saveID, _itemCodeName);

    public override readonly string ToString() => $"[{_saveID}-{_itemCodeName}{{{_keywords}}}]";

    public readonly void ShowTotal() => Log.Info(ToString());
}
