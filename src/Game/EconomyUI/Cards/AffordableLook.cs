namespace Game;

/// <summary>Grays a buy button out while its price is too high. The button still responds, so that it can refuse audibly.</summary>
public sealed class AffordableLook : Component, ICardBound, IFrameTick
{
    [Serialized]
    private ItemKeyProvider _currency;

    [Serialized]
    private int _price;

    [Serialized]
    private Plate _plate;

    public void Bind(AbilityCard card) => _price = card.Price;

    public void FrameTick() =>
        _plate.Role = DefaultPlayerInventory.GetItemCount(_currency) >= _price ? UiRole.Go : UiRole.Off;
}
