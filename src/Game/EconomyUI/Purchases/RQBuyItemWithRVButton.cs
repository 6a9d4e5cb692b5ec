/*
 * Initialization decides whether the offer applies: an owned item hides the video button and
 * leaves everything unsubscribed. Otherwise the click starts a video through the purchase helper,
 * and ad readiness switches the "not ready" object. A successful video hides both.
 */
namespace Game;

/// <summary>Grants one item for a rewarded video, and hides its button once the item is owned.</summary>
public sealed class RQBuyItemWithRVButton : DirezizGameModeBehaviour
{
    [Serialized]
    private ItemKeyProvider ItemKey;

    [Serialized]
    private SceneObject RVButton;

    [Serialized]
    private SceneObject NotReadyButton;

    /// <summary>The purchase location that is recorded.</summary>
    [Serialized]
    private string _eventText = "";

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        // Initialization can run again, and without this the click and readiness handlers would be
        // attached twice.
        Unsubscribe();
        if (DefaultPlayerInventory.Data.HasItem(ItemKey))
        {
            RVButton.SetActive(false);
            return;
        }
        NotReadyButton.SetActive(!AdStatusProvider.IsRewardedReady);
        AdStatusProvider.onIsRewardedReadyChanged += OnRewardedReadyChanged;
        RVButton.GetComponent<Button>()!.OnClick.AddListener(ShowVideo);
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        // Only ever hides. It also covers the owned case, where initialization returned before
        // touching this object.
        if (AdStatusProvider.IsRewardedReady || !RVButton.ActiveSelf)
            NotReadyButton.SetActive(false);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        AdStatusProvider.onIsRewardedReadyChanged -= OnRewardedReadyChanged;
        RVButton.GetComponent<Button>()?.OnClick.RemoveListener(ShowVideo);
    }

    /// <summary>
    /// The subscription outlives a successful video, so the check of the video button keeps the
    /// "not ready" object from coming back after the item was granted.
    /// </summary>
    private void OnRewardedReadyChanged(bool wasReady, bool isReady) =>
        NotReadyButton.SetActive(!isReady && RVButton.ActiveSelf);

    private void ShowVideo() => MarketPurchaseEventHelper.Instance.ShowVideoFor(ItemKey, _eventText, OnVideoEnded);

    private void OnVideoEnded(bool succeeded)
    {
        // After a failed video the buttons stay, and the player can try again.
        if (!succeeded)
            return;
        RVButton.SetActive(false);
        NotReadyButton.SetActive(false);
    }
}
