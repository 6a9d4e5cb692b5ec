namespace Game;

/// <summary>Writes a card's description and its price into texts.</summary>
public sealed class CardTexts : Component, ICardBound
{
    [Serialized]
    private Text? _description;

    [Serialized]
    private Text? _price;

    public void Bind(AbilityCard card)
    {
        _description?.Value = card.Description;
        _price?.Value = card.Price.ToString();
    }
}
