namespace Game;

/// <summary>Records purchase attempts and completions, and grants items for rewarded videos.</summary>
public sealed class MarketPurchaseEventHelper : InjectionPersistentSingleton<MarketPurchaseEventHelper>
{
    /// <summary>The method and cost that are recorded for an item granted for a video.</summary>
    public const string VideoMethod = "RV";
    public const int VideoCost = 1;

    [Serialized]
    private MarketPurchaseEventController.PurchaseAttemptPack _attemptPack = new();

    [Serialized]
    private MarketPurchaseEventController.PurchaseCompletePack _completePack = new();

    [Serialized]
    private VarField<InventoryDataCVK, InventoryData> _playerInventory = new();

    public static MarketPurchaseEventHelper Instance => instance!;

    /// <summary>Records an attempt and returns its ad placement.</summary>
    public string GetConfiguredText(
        string itemID,
        string purchaseLocation,
        string? overridingPurchaseLocation = null
    ) => _attemptPack.GetConfiguredText(itemID, purchaseLocation, overridingPurchaseLocation);

    public void SendPurchaseCompleted(
        string itemID,
        string purchaseMethod,
        string purchaseLocation,
        int purchaseCost
    ) => _completePack.Send(itemID, purchaseMethod, purchaseLocation, purchaseCost);

    /// <summary>Grants one of the item when the video is watched, and always calls back with the result.</summary>
    public void ShowRewardedVideoToAddItem(
        string itemID,
        string purchaseMethod,
        int purchaseCost,
        string purchaseLocation,
        Action<bool>? onRvEndedCallback,
        string? overridingPurchaseLocation = null
    )
    {
        if (FindInventory() is not { } inventory)
        {
            onRvEndedCallback?.Invoke(false);
            return;
        }
        RewardedVideoProxy.Instance!.ShowRV(
            OnEnded,
            GetConfiguredText(itemID, purchaseLocation, overridingPurchaseLocation)
        );

        void OnEnded(bool succeeded)
        {
            if (succeeded)
            {
                inventory.AddItem(itemID, 1);
                SendPurchaseCompleted(itemID, purchaseMethod, purchaseLocation, purchaseCost);
            }
            onRvEndedCallback?.Invoke(succeeded);
        }
    }

    /// <summary>As above, recorded with the method and cost of a video.</summary>
    public void ShowVideoFor(ItemKeyProvider item, string purchaseLocation, Action<bool>? onRvEndedCallback) =>
        ShowRewardedVideoToAddItem(item.Key, VideoMethod, VideoCost, purchaseLocation, onRvEndedCallback);

    /// <summary>Grants one of the item without a video, with both records.</summary>
    public void AddItemWithEvent(
        string itemID,
        string purchaseMethod,
        int purchaseCost,
        string purchaseLocation,
        string? overridingPurchaseLocation = null
    )
    {
        if (FindInventory() is not { } inventory)
            return;
        GetConfiguredText(itemID, purchaseLocation, overridingPurchaseLocation);
        inventory.AddItem(itemID, 1);
        SendPurchaseCompleted(itemID, purchaseMethod, purchaseLocation, purchaseCost);
    }

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        _attemptPack.Initialize();
        _completePack.Initialize();
    }

    private InventoryData? FindInventory()
    {
        var inventory = _playerInventory.Get(null)?.Value;
        if (inventory is null)
            Log.Error("Player inventory is null, please assign variables", this);
        return inventory;
    }
}
