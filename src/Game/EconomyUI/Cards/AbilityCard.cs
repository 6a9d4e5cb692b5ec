namespace Game;

/// <summary>An ability's inventory item, with what its card shows. Its keywords are the ability's name, then its id.</summary>
public sealed class AbilityCard : ItemKeyProvider
{
    [Serialized]
    public Icon Icon;

    [Serialized]
    public string Title = "";

    [Serialized]
    public string Description = "";

    /// <summary>In gems.</summary>
    [Serialized]
    public int Price;
}
