/*
 * A click only raises a request, tagged with the item's key; the inventory changes later, in
 * OnReward, when a reward with the same tag comes back. The reward channel also carries rewards
 * for other requests, so the tag is what ties the two halves together.
 */
namespace Vantor;

/// <summary>Requests a video for each click, and adds the card's item when the reward for that request arrives.</summary>
public sealed class AddItemByRewardedVideoState : InventoryItemState
{
    /// <summary>The placement; listeners of the attempt may write it.</summary>
    [Serialized]
    private VarField<stringCVK, string> _purchaseAttemptConfirmedAdLocation = new();

    [Serialized]
    private List<Button> _rewardedVideoPurchase = [];

    [Serialized]
    private AdRequestSignalContainer _rewardedRequest;

    [Serialized]
    private AdEventSignalContainer _rewardedRewardGiven;

    public event Action? onBeforePurchaseAttempt;

    public event Action? onPurchaseConfirmed;

    /// <summary>
    /// An item key of "hat" gives "hat_RVPurchase". Request and OnReward both build it from
    /// ItemKey, so they must agree on it.
    /// </summary>
    public string AdRequestTag => ItemKey + "_RVPurchase";

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // Binds the placement before a click can read it.
        _purchaseAttemptConfirmedAdLocation.Get(VariableBlackboard);
        foreach (var button in _rewardedVideoPurchase)
            this.OnClick(button, s => s.Request());
        this.Subscribe(_rewardedRewardGiven, (s, reward) => s.OnReward(reward));
    }

    private void Request()
    {
        // Comes before the placement is read, so a value that a listener writes here goes into
        // this very request.
        onBeforePurchaseAttempt?.Invoke();
        _rewardedRequest.Raise(
            new() { Placement = _purchaseAttemptConfirmedAdLocation.Value, RequestTag = AdRequestTag }
        );
    }

    private void OnReward(AdEventArgs reward)
    {
        if (reward.RequestTag != AdRequestTag)
            return;
        Inventory.AddItem(ItemKey, 1);
        onPurchaseConfirmed?.Invoke();
    }
}
