namespace Game;

/// <summary>A card in the deck builder's grid: selectable once owned, for sale once achieved, locked before that.</summary>
public sealed class CardObject : DirezizGameModeBehaviour, ICardBound
{
    private const string Location = "AbilityGetInMarket";

    [Serialized]
    public ItemKeyProvider AbilityKey;

    /// <summary>Shown while the card is not owned.</summary>
    [Serialized]
    private SceneObject ButtonDisabled;

    /// <summary>Shown while the card is owned.</summary>
    [Serialized]
    private SceneObject ButtonSelectable;

    /// <summary>Unlocks the card for a rewarded video.</summary>
    [Serialized]
    private SceneObject RVButton;

    /// <summary>Covers the video button while no video is ready.</summary>
    [Serialized]
    private SceneObject NotReadyButton;

    /// <summary>Shown while the card is for sale.</summary>
    [Serialized]
    private SceneObject? _buyButton;

    /// <summary>Shown while the card is not for sale.</summary>
    [Serialized]
    private SceneObject? _lock;

    [Serialized]
    private bool _canBuyWithRV;

    /// <summary>1 offers a video for cards that were never achieved, too.</summary>
    [Serialized]
    private VarField<intCVK, int> _abTestBuyButton = new();

    public bool IsUnlocked => DefaultPlayerInventory.Data.HasItem(AbilityKey);

    public void Bind(AbilityCard card) => AbilityKey = card;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        Unsubscribe();
        _abTestBuyButton.Get(null);
        CheckIfAbilityUnlocked();
        AdStatusProvider.onIsRewardedReadyChanged += OnRewardedReadyChanged;
        DefaultPlayerInventory.onItemAdded += OnItemAdded;
        RVButton.GetComponent<Button>()!.OnClick.AddListener(ShowVideo);
    }

    public void CheckIfAbilityUnlocked()
    {
        var isUnlocked = IsUnlocked;
        var isAchieved = InventoryWrapper.Instance.HasItem(AbilityKey);
        var canSell = !isUnlocked && CreateDeck.instance is not { CreateDeckInGame: true };
        ButtonSelectable.SetActive(isUnlocked);
        ButtonDisabled.SetActive(!isUnlocked);
        RVButton.SetActive(canSell && _canBuyWithRV && (isAchieved || _abTestBuyButton.Value == 1));
        NotReadyButton.SetActive(RVButton.ActiveSelf && !AdStatusProvider.IsRewardedReady);
        _buyButton?.SetActive(canSell && isAchieved);
        _lock?.SetActive(!(canSell && isAchieved));
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        AdStatusProvider.onIsRewardedReadyChanged -= OnRewardedReadyChanged;
        DefaultPlayerInventory.onItemAdded -= OnItemAdded;
        RVButton.GetComponent<Button>()?.OnClick.RemoveListener(ShowVideo);
    }

    private void OnRewardedReadyChanged(bool wasReady, bool isReady) => CheckIfAbilityUnlocked();

    private void OnItemAdded(string key, int amount)
    {
        if (key == AbilityKey.Key)
            CheckIfAbilityUnlocked();
    }

    private void ShowVideo() => MarketPurchaseEventHelper.Instance.ShowVideoFor(AbilityKey, Location, null);
}
