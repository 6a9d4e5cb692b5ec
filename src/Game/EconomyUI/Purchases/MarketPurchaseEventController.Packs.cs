/*
 * Each pack copies its arguments into global blackboard variables and then raises a signal, which
 * is how the data reaches the controller's handlers. A pack and the controller meet only through
 * these variables, so their serialized keys and signals have to refer to the same ones. An attempt
 * also gets an answer back: the controller writes the confirmed placement while the signal is
 * being raised, and the pack reads it straight afterwards. A completion is one-way.
 */
namespace Game;

// Helpers that write the records which the controller reads.
public sealed partial class MarketPurchaseEventController
{
    /// <summary>Records a purchase attempt.</summary>
    public sealed class PurchaseAttemptPack
    {
        [Serialized]
        private BlackboardKey ItemPurchasingBlackboardKey;

        [Serialized]
        private stringCVK purchaseAttemptItemID_CVK;

        [Serialized]
        private stringCVK purchaseOverridingAttemptLocation_CVK;

        [Serialized]
        private stringCVK purchaseAttemptLocation_CVK;

        [Serialized]
        private stringCVK purchaseAttemptConfirmedAdLocation_CVK;

        [Serialized]
        private EventSignalContainer onPurchaseItemAttemptSignal;

        /// <summary>
        /// Handles to the global variables, looked up once by Initialize and reused for each
        /// attempt. They are unset until then.
        /// </summary>
        private IVariable<string> _itemID,
            _overridingPlacement,
            _location,
            _confirmedPlacement;
        private bool isInitialized;

        /// <summary>
        /// Can be called ahead of time to do the lookups early; otherwise the first attempt does
        /// it.
        /// </summary>
        public void Initialize()
        {
            _itemID = purchaseAttemptItemID_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            _overridingPlacement = purchaseOverridingAttemptLocation_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            _location = purchaseAttemptLocation_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            _confirmedPlacement = purchaseAttemptConfirmedAdLocation_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            isInitialized = true;
        }

        public void ConfigureVariables(string itemID, string attemptLocation, string? overridingAdPlacement)
        {
            if (!isInitialized)
                Initialize();
            // All three inputs have to be written before the signal is raised, because the handler
            // takes no arguments and reads them from the blackboard.
            _itemID.Value = itemID;
            _location.Value = attemptLocation;
            // Written even when null, so that an override from an earlier attempt can't leak into
            // this one.
            _overridingPlacement.Value = overridingAdPlacement;
            onPurchaseItemAttemptSignal.Raise();
        }

        /// <summary>Records the attempt and returns the placement that the controller composed for it.</summary>
        public string GetConfiguredText(string itemID, string attemptLocation, string? overridingAdPlacement)
        {
            ConfigureVariables(itemID, attemptLocation, overridingAdPlacement);
            // Relies on the handler having run inside Raise. If the signal were deferred or nobody
            // listened, this would return whatever the variable held before.
            return _confirmedPlacement.Value;
        }
    }

    /// <summary>Records a completed purchase.</summary>
    public sealed class PurchaseCompletePack
    {
        [Serialized]
        private BlackboardKey ItemPurchasingBlackboardKey;

        [Serialized]
        private stringCVK purchasedItemID_CVK;

        [Serialized]
        private stringCVK purchaseMethod_CVK;

        [Serialized]
        private stringCVK purchaseCompletedLocation_CVK;

        [Serialized]
        private intCVK purchaseCost_CVK;

        [Serialized]
        private EventSignalContainer onPurchaseItemCompletedSignal;

        private IVariable<string> _itemID,
            _method,
            _location;
        private IVariable<int> _cost;
        private bool isInitialized;

        /// <summary>
        /// Same scheme as in the attempt pack: optional to call early, and done by Send if it
        /// hasn't happened yet.
        /// </summary>
        public void Initialize()
        {
            _itemID = purchasedItemID_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            _method = purchaseMethod_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            _location = purchaseCompletedLocation_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            _cost = purchaseCost_CVK.GetGlobal(ItemPurchasingBlackboardKey)!;
            isInitialized = true;
        }

        public void Send(string itemID, string purchaseMethod, string purchasedLocation, int purchaseCost)
        {
            if (!isInitialized)
                Initialize();
            _itemID.Value = itemID;
            _method.Value = purchaseMethod;
            _location.Value = purchasedLocation;
            _cost.Value = purchaseCost;
            // Raised last, since the controller builds its analytics event from the values written
            // above.
            onPurchaseItemCompletedSignal.Raise();
        }
    }
}
