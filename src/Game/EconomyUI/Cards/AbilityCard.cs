namespace Game;

/// <summary>An ability's inventory item, with what its card shows. Its keywords are the ability's name, then its id.</summary>
public sealed class AbilityCard : ItemKeyProvider, IValidatedContent
{
    [Serialized]
    public Icon Icon;

    [Serialized]
    public string Title = "";

    [Serialized]
    public string Description = "";

    /// <summary>In gems.</summary>
    [Serialized, NotNegative]
    public int Price;

    IEnumerable<ContentError> IValidatedContent.Validate()
    {
        var id = Key.Split(',', '=') is [_, _, _, var value, ..] ? value : "";
        if (!int.TryParse(id, out _))
            yield return new($"the card's id \"{id}\" is not a number", nameof(KeywordInfo.StringValue), id);
    }
}
