/*
 * Listens to the attempt and completion signals and works on the global variables that the packs
 * fill before raising them. An attempt results in a placement text, written back to the blackboard
 * for the caller to read; a completion results in one analytics event. Both get the item's type
 * and name from Describe.
 */
namespace Game;

/// <summary>Composes the ad placement of a purchase attempt, and reports completed purchases to analytics.</summary>
public sealed partial class MarketPurchaseEventController : ListeningApplicationBehaviour
{
    private const string Unknown = "UnKnown";

    [Serialized]
    private VarField<InventoryRepresentationKeeperCVK, InventoryRepresentationKeeper> inventoryRepKeeper = new();

    [Serialized]
    private VarField<intCVK, int> levelIndexData = new();

    [Serialized]
    private BlackboardKey ItemPurchasingBlackboardKey;

    [Serialized]
    private stringCVK purchaseAttemptItemID_CVK;

    [Serialized]
    private stringCVK purchaseAttemptLocation_CVK;

    [Serialized]
    private stringCVK purchaseAttemptConfirmedAdLocation_CVK;

    [Serialized]
    private stringCVK purchaseAttemptOverridingAdLocation_CVK;

    [Serialized]
    private EventSignalContainer onPurchaseItemAttemptSignal;

    [Serialized]
    private stringCVK purchasedItemID_CVK;

    [Serialized]
    private stringCVK purchaseMethod_CVK;

    [Serialized]
    private EventSignalContainer onPurchaseItemCompletedSignal;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        // Both fields are resolved here, before the handlers that read their Value are attached.
        inventoryRepKeeper.Get(null);
        levelIndexData.Get(null);
        Listen(onPurchaseItemAttemptSignal, OnAttempt);
        Listen(onPurchaseItemCompletedSignal, OnCompleted);
    }

    private void OnAttempt()
    {
        var (type, name) = Describe(Record(purchaseAttemptItemID_CVK).Value);
        var overriding = Record(purchaseAttemptOverridingAdLocation_CVK);
        // An override wins unchanged. Otherwise the text is composed: type "Boat", name "Boat_Red"
        // and location "Shop" give "RV_Boat_Boat_Red_Shop", with the type twice because the name
        // already contains it.
        Record(purchaseAttemptConfirmedAdLocation_CVK).Value = string.IsNullOrEmpty(overriding.Value)
            ? $"RV_{type}_{name}_{Record(purchaseAttemptLocation_CVK).Value}"
            : overriding.Value;
        // An override serves a single attempt.
        overriding.Value = null;
    }

    private void OnCompleted()
    {
        var (type, name) = Describe(Record(purchasedItemID_CVK).Value);
        // Without a network the event is dropped, not queued.
        if (Services.Network.IsReachable)
            Services.Analytics.Send(
                $"ResourceEvent_PurchaseComplete:{type}:{name}:{Record(purchaseMethod_CVK).Value}:{levelIndexData.Value + 1}"
            );
    }

    private IVariable<string> Record(stringCVK key) => key.GetGlobal(ItemPurchasingBlackboardKey)!;

    /// <summary>From the item's blackboard, which is named "Type_Name", else from the first two keywords of its key.</summary>
    private (string Type, string Name) Describe(string itemID)
    {
        // A blackboard named "Boat_Red" gives "Boat" and "Boat_Red". Parts after the second are
        // ignored, and a name without an underscore gives the unknown pair without trying the key.
        if (inventoryRepKeeper.Value.Dictionary.TryGetValue(itemID, out var blackboard))
        {
            if (blackboard.Name.Split('_') is not [var type, var name, ..])
                return (Unknown, Unknown);
            Log.Info($"Item type : {type}_{name}");
            return (type, $"{type}_{name}");
        }
        // The key "a=Boat,b=Red" also gives "Boat" and "Boat_Red", while a key with a single
        // keyword is unknown.
        return itemID.Split(',') is [var first, var second, ..]
            ? (ValueOf(first), $"{ValueOf(first)}_{ValueOf(second)}")
            : (Unknown, Unknown);
    }

    /// <summary>
    /// Takes the text between the first and second equals sign; a keyword without one is unknown.
    /// </summary>
    private static string ValueOf(string keyword) => keyword.Split('=') is [_, var value, ..] ? value : Unknown;
}
