/*
 * Routes requests to add or unbind a cosmetic object to the slot registered under a key. The
 * serialized pairs are copied into a dictionary on creation, so requests made before that find no
 * slot. An unknown key is logged and reported as false, the same result as a slot that refuses.
 */
namespace Vantor;

/// <summary>Finds a character's slots by their keys.</summary>
public class CustomizationSlotHandler : Component
{
    /// <summary>The first slot of a key counts.</summary>
    [Serialized]
    private List<KeySlotPair> _keySlotPairList = [];

    private readonly Dictionary<SlotKey, CustomizationSlotBase> _slotDictionary = [];

    public virtual bool TryAddCustomizationObject(SlotKey slotKey, CustomizationObject customizationObject) =>
        Find(slotKey)?.TryAddCustomizationObject(customizationObject) == true;

    public virtual bool TryUnbindCustomizationObject(
        SlotKey slotKey,
        string customizationKey,
        out CustomizationObject? unbindedObject
    )
    {
        // Assigned first because the conditional call below is skipped when no slot is found, and
        // the out parameter still needs a value.
        unbindedObject = null;
        return Find(slotKey)?.TryUnbindCustomizationObject(customizationKey, out unbindedObject) == true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (var pair in _keySlotPairList)
            _slotDictionary.TryAdd(pair.Key, pair.Value);
    }

    private CustomizationSlotBase? Find(SlotKey slotKey)
    {
        // A miss leaves slot null, which callers turn into false by comparing with true.
        if (!_slotDictionary.TryGetValue(slotKey, out var slot))
            Log.Info($"Slot Key {slotKey.Name} doesn't exist");
        return slot;
    }

    public sealed class KeySlotPair : Pair<SlotKey, CustomizationSlotBase>;
}
