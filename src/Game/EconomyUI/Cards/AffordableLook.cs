namespace Game;

/// <summary>
/// Grays out a buy button while the player can't afford it. The button stays interactable, so that it can play the
/// refusal sound.
/// </summary>
public sealed class AffordableLook : Component, ICardBound, IFrameTick
{
    [Serialized]
    private ItemKeyProvider _currency;

    [Serialized, NotNegative]
    private int _price;

    [Serialized]
    private Plate _plate;

    public void Bind(AbilityCard card) => _price = card.Price;

    public void FrameTick() =>
        _plate.Role = DefaultPlayerInventory.GetItemCount(_currency) >= _price ? UiRole.Go : UiRole.Off;
}
