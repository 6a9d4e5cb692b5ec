/*
 * An item counts as owned from a count of one.
 */
namespace Game;

public static class KestroviaExtensions
{
    public static bool HasItem(this InventoryData data, ItemKeyProvider itemKey) => data.GetItemCount(itemKey.Key) > 0;
}
