/*
 * Sells one item through an ItemOffer and shows either the coin or the video visual, depending on
 * whether the player can pay. A click leads to Buy, which hands OnBought to the offer as the
 * callback for a completed purchase. Refresh picks the visual; it runs every frame once the
 * application is prepared, and also on the shop update and purchase events.
 */
namespace Game;

/// <summary>The buy button of a rocket shop cell. The shop sets its item and price.</summary>
public sealed class BuyRocketItemButton : DirezizApplicationBehaviour, IPointerClick, IFrameTick
{
    [Serialized]
    public bool DestroyParentOnBuy;

    [Serialized]
    public ItemKeyProvider _itemToBuy;

    /// <summary>The currency item.</summary>
    [Serialized]
    private ItemKeyProvider _buyWith;

    /// <summary>Offer a rewarded video when the player cannot pay.</summary>
    [Serialized]
    private bool _canBuyWithRV;

    [Serialized]
    private int _buyCount = 1;

    [Serialized]
    public int _price;

    [Serialized]
    private EventSignalContainer _buyEvent;

    [Serialized]
    private EventSignalContainer? _notEnoughCoinEvent;

    [Serialized]
    private VarField<stringCVK, string> _lastBoughtItem = new();

    [Serialized]
    private EventSignalContainer _updateItemShopUI;

    [Serialized]
    private SceneObject _buyWithCoinVisual;

    [Serialized]
    private SceneObject _buyWithRvVisual;

    [Serialized]
    private ItemUI ItemUI;

    private readonly ChannelSubscriptions _signals = new();
    private bool _isPrepared;

    /// <summary>
    /// Built anew on each read, so an item or price assigned later applies to the next purchase and
    /// refresh.
    /// </summary>
    internal ItemOffer Offer => new(_itemToBuy, _buyCount, _buyWith, _price, _canBuyWithRV);

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _lastBoughtItem.Get(null);
        _isPrepared = true;
    }

    public void FrameTick()
    {
        if (_isPrepared)
            Refresh();
    }

    public void PointerClick(PointerEvent pointer) => this.ClickWithoutButton(Buy);

    protected override void OnStart()
    {
        base.OnStart();
        this.OnButtonPress(Buy);
        _signals.Subscribe(_updateItemShopUI, Refresh);
        _signals.Subscribe(_buyEvent, Refresh);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
    }

    /// <summary>
    /// OnBought runs at once when the price is paid, but only after a successful video otherwise; a
    /// failed video never reaches it.
    /// </summary>
    private void Buy() => Offer.Buy(_notEnoughCoinEvent, OnBought);

    private void OnBought()
    {
        // Set before the event is raised, so that its listeners already read the new item.
        _lastBoughtItem.Value = _itemToBuy.Key;
        _buyEvent.Raise();
        // Follows the event because SetPurchased also deactivates the cell's buy button, which
        // should be the final state.
        ItemUI.SetPurchased();
        if (DestroyParentOnBuy)
            Transform.Parent?.SceneObject.Destroy();
    }

    internal void Refresh()
    {
        // Without the video option there is no choice to make, and both visuals keep their state.
        if (!_canBuyWithRV)
            return;
        // Having exactly the price is enough: at a price of 100, 100 coins show the coin visual
        // and 99 the video one.
        var isAffordable = Offer.IsAffordable;
        _buyWithCoinVisual.SetActive(isAffordable);
        _buyWithRvVisual.SetActive(!isAffordable);
    }
}
