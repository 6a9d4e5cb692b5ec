namespace Game;

/// <summary>What a buy button sells: a count of an item, for a price or, optionally, for a video when the player cannot pay.</summary>
internal readonly record struct ItemOffer(
    ItemKeyProvider Item,
    int Count,
    ItemKeyProvider Currency,
    int Price,
    bool CanBuyWithVideo
)
{
    private const string VideoLocation = "RocketShop";

    public bool IsAffordable => DefaultPlayerInventory.GetItemCount(Currency) >= Price;

    /// <param name="onBought">Runs once the item is in the inventory.</param>
    public void Buy(EventSignalContainer? notEnoughCoinEvent, Action onBought)
    {
        if (IsAffordable)
        {
            DefaultPlayerInventory.AddItem(Item, Count);
            DefaultPlayerInventory.RemoveItem(Currency, Price);
            onBought();
            return;
        }
        notEnoughCoinEvent?.Raise();
        if (CanBuyWithVideo)
            BuyWithVideo(Item, Count, onBought);
    }

    private static void BuyWithVideo(ItemKeyProvider item, int count, Action onBought) =>
        MarketPurchaseEventHelper.Instance.ShowRewardedVideoToAddItem(
            item.Key,
            MarketPurchaseEventHelper.VideoMethod,
            MarketPurchaseEventHelper.VideoCost,
            VideoLocation,
            succeeded =>
            {
                if (!succeeded)
                    return;
                // The helper has already granted one unit.
                if (count > 1)
                    DefaultPlayerInventory.AddItem(item, count - 1);
                onBought();
            }
        );
}
