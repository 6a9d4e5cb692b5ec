namespace Game;

/// <summary>Buys an item with another one, or for a video when the player can't afford it.</summary>
public sealed class BuyItemButton : DirezizGameModeBehaviour, IPointerClick, ICardBound
{
    [Serialized]
    public bool DestroyParentOnBuy;

    [Serialized]
    public ItemKeyProvider _itemToBuy;

    /// <summary>The currency item.</summary>
    [Serialized]
    public ItemKeyProvider _buyWith;

    /// <summary>Offer a rewarded video when the player cannot pay.</summary>
    [Serialized]
    private bool _canBuyWithRV;

    [Serialized]
    private int _buyCount = 1;

    [Serialized, NotNegative]
    public int _price;

    [Serialized]
    private EventSignalContainer _buyEvent;

    [Serialized]
    private EventSignalContainer? _notEnoughCoinEvent;

    public void Bind(AbilityCard card) => (_itemToBuy, _price) = (card, card.Price);

    public void PointerClick(PointerEvent pointer) => this.ClickWithoutButton(Buy);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        this.OnButtonPress(Buy);
    }

    private void Buy() =>
        new ItemOffer(_itemToBuy, _buyCount, _buyWith, _price, _canBuyWithRV).Buy(_notEnoughCoinEvent, OnBought);

    private void OnBought()
    {
        _buyEvent.Raise();
        if (DestroyParentOnBuy)
            Transform.Parent?.SceneObject.Destroy();
    }
}
