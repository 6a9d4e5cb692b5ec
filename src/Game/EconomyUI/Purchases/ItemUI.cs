namespace Game;

/// <summary>Displays one shop cell as too expensive, purchasable, purchased or locked.</summary>
public sealed class ItemUI : ListeningApplicationBehaviour
{
    /// <summary>The item's icon; this field and the next two hold one element per display state.</summary>
    [Serialized]
    public Image Image;

    [Serialized]
    public Image Icon2;

    [Serialized]
    public Image Icon3;

    [Serialized]
    public Text PurchasableText;

    [Serialized]
    public Text UnpurchasableText;

    [Serialized]
    public Text PurchasedText;

    [Serialized]
    public Text PriceText;

    /// <summary>Repeats the price where the button offers a video in its place.</summary>
    [Serialized]
    private Text? _unpurchasablePriceText;

    [Serialized]
    private BuyRocketItemButton _buyRocketItemButton;

    [Serialized]
    private SceneObject Unpurchasable;

    [Serialized]
    private SceneObject Purchasable;

    [Serialized]
    private SceneObject Purchased;

    /// <summary>The cell's child that is shown while it is locked.</summary>
    [Serialized]
    private SceneObject LockedPrefab;

    [Serialized]
    private SceneObject BuyButton;

    [Serialized]
    private SceneObject RVNotReadyOverlay;

    [Serialized]
    private EventSignalContainer _itemBoughtEvent;

    [Serialized]
    private EventSignalContainer _updateShopItemUI;

    [Serialized]
    public bool ItemLocked;

    public BuyRocketItemButton BuyRocketItemButton => _buyRocketItemButton;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        RVNotReadyOverlay.SetActive(!AdStatusProvider.IsRewardedReady);
        AdStatusProvider.onIsRewardedReadyChanged -= OnRewardedReadyChanged;
        AdStatusProvider.onIsRewardedReadyChanged += OnRewardedReadyChanged;
    }

    /// <summary>Fills every display state of the cell, and shows the one that applies.</summary>
    public void Show(string name, Sprite icon, int price)
    {
        Image.Sprite = Icon2.Sprite = Icon3.Sprite = icon;
        PurchasableText.Value = UnpurchasableText.Value = PurchasedText.Value = name;
        PriceText.Value = price.ToString();
        _unpurchasablePriceText?.Value = PriceText.Value;
        UpdateItemUI();
        _buyRocketItemButton.Refresh();
    }

    /// <summary>A cell that is neither owned nor affordable keeps its display state.</summary>
    public void UpdateItemUI()
    {
        var offer = _buyRocketItemButton.Offer;
        if (DefaultPlayerInventory.Data.HasItem(offer.Item))
            SetPurchased();
        else if (offer.IsAffordable)
            SetPurchasable();
        if (ItemLocked)
            SetLocked();
    }

    public void SetUnpurchasable() => ShowOnly(Unpurchasable);

    public void SetPurchasable() => ShowOnly(Purchasable);

    public void SetPurchased()
    {
        ShowOnly(Purchased);
        BuyButton.SetActive(false);
    }

    public void SetLocked()
    {
        ShowOnly(null);
        BuyButton.SetActive(false);
        LockedPrefab.SetActive(true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        UpdateItemUI();
        Listen(_itemBoughtEvent, UpdateItemUI);
        Listen(_updateShopItemUI, UpdateItemUI);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        AdStatusProvider.onIsRewardedReadyChanged -= OnRewardedReadyChanged;
    }

    private void OnRewardedReadyChanged(bool wasReady, bool isReady) => RVNotReadyOverlay.SetActive(!isReady);

    private void ShowOnly(SceneObject? look)
    {
        Unpurchasable.SetActive(look == Unpurchasable);
        Purchasable.SetActive(look == Purchasable);
        Purchased.SetActive(look == Purchased);
    }
}
