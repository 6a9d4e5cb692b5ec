/*
 * Each subclass subscribes on entry to one purchase source and turns its confirmation into a call
 * of Report with a cost and a method. Report copies these, the location and the item key into
 * output variables and raises the event. The outputs hold one purchase at a time, so listeners
 * must read them during the raise or before the next report. The rewarded video variant has a
 * second set of outputs and an event for attempts.
 */
namespace Vantor;

/// <summary>Records a completed purchase in variables, and raises the channel on which analytics reads them.</summary>
public abstract class PurchaseEventHandlerState : MonoStateComponent
{
    protected const string CoinMethod = "Coin";

    [Serialized]
    private VarField<stringCVK, string> _itemKey = new();

    [Serialized]
    private VarField<stringCVK, string> _location = new();

    /// <summary>
    /// This and the next three fields are outputs that Report overwrites; the two above are inputs.
    /// </summary>
    [Serialized]
    private VarField<stringCVK, string> _purchasedItemID = new();

    [Serialized]
    private VarField<stringCVK, string> _purchaseMethod = new();

    [Serialized]
    private VarField<stringCVK, string> _purchaseCompletedLocation = new();

    [Serialized]
    private VarField<intCVK, int> _purchaseCost = new();

    [Serialized]
    private EventRaiseHandler _onPurchaseConfirmed;

    /// <summary>
    /// Usable once OnActorEnter has resolved the field.
    /// </summary>
    protected string ItemKey => _itemKey.Value;

    protected string Location => _location.Value;

    /// <summary>
    /// Subclasses call this before they subscribe, because their handlers use the variables
    /// resolved here.
    /// </summary>
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _itemKey.Get(VariableBlackboard);
        _location.Get(VariableBlackboard);
        _purchasedItemID.Get(VariableBlackboard);
        _purchaseMethod.Get(VariableBlackboard);
        _purchaseCompletedLocation.Get(VariableBlackboard);
        _purchaseCost.Get(VariableBlackboard);
    }

    /// <summary>
    /// Writes all four outputs before raising, since a listener would otherwise read values of the
    /// previous purchase.
    /// </summary>
    protected void Report(int cost, string method)
    {
        _purchaseCost.Value = cost;
        _purchaseMethod.Value = method;
        _purchaseCompletedLocation.Value = Location;
        _purchasedItemID.Value = ItemKey;
        Log.Info($"Sending Complete {cost} {method} {Location} {ItemKey}");
        _onPurchaseConfirmed.Raise();
    }
}

public sealed class NormalItemPurchaseEventHandlerState : PurchaseEventHandlerState
{
    [Serialized]
    private StoreItemPurchaseHandlerState _purchaseHandler;

    [Serialized]
    private VarField<floatCVK, float> _itemCost = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _itemCost.Get(VariableBlackboard);
        // The cost is read when the purchase is confirmed, not on entry. It is rounded to the
        // nearest whole number, with halves going to the even one: 99.6 is reported as 100 and 2.5
        // as 2.
        this.Subscribe(
            _purchaseHandler,
            (p, h) => p.onPurchaseConfirmed += h,
            (p, h) => p.onPurchaseConfirmed -= h,
            s => s.Report((int)MathF.Round(s._itemCost.Value), CoinMethod)
        );
    }
}

public sealed class UpgradableItemPurchaseEventHandlerState : PurchaseEventHandlerState
{
    [Serialized]
    private UpgradableUpgradeHandlingState _purchaseHandler;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // The cost comes with the event, so this subclass needs no cost variable of its own.
        this.Subscribe(
            _purchaseHandler,
            (p, h) => p.onPurchaseConfirmed += h,
            (p, h) => p.onPurchaseConfirmed -= h,
            (UpgradableItemPurchaseEventHandlerState s, UpgradePurchaseArgs upgrade) =>
                s.Report(upgrade.TotalCost, CoinMethod)
        );
    }
}

/// <summary>Also records the attempt that precedes each video.</summary>
public sealed class RewardedVideoPurchaseEventHandlerState : PurchaseEventHandlerState
{
    [Serialized]
    private AddItemByRewardedVideoState _rvPurchaseHandler;

    /// <summary>
    /// Kept apart from the outputs of a completed purchase, so that an attempt does not overwrite
    /// them.
    /// </summary>
    [Serialized]
    private VarField<stringCVK, string> _purchaseAttemptLocation = new();

    [Serialized]
    private VarField<stringCVK, string> _purchaseAttemptItemID = new();

    [Serialized]
    private EventRaiseHandler _onBeforePurchaseAttempt;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _purchaseAttemptLocation.Get(VariableBlackboard);
        _purchaseAttemptItemID.Get(VariableBlackboard);
        this.Subscribe(
            _rvPurchaseHandler,
            (p, h) => p.onBeforePurchaseAttempt += h,
            (p, h) => p.onBeforePurchaseAttempt -= h,
            s => s.ReportAttempt()
        );
        // A video has no coin price, so each confirmation is reported with the fixed cost 1 and
        // its own method name.
        this.Subscribe(
            _rvPurchaseHandler,
            (p, h) => p.onPurchaseConfirmed += h,
            (p, h) => p.onPurchaseConfirmed -= h,
            s => s.Report(1, "RV")
        );
    }

    /// <summary>
    /// Follows the same order as Report, variables first and event last, but without cost or
    /// method. An attempt that is not confirmed leaves the purchase outputs as they were.
    /// </summary>
    private void ReportAttempt()
    {
        _purchaseAttemptLocation.Value = Location;
        _purchaseAttemptItemID.Value = ItemKey;
        Log.Info($"Sending Attempt {Location} {ItemKey}");
        _onBeforePurchaseAttempt.Raise();
    }
}
