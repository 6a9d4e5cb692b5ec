namespace Game;

/// <summary>Puts a card up for sale once the level is won: its key enters the inventory with a count of 0.</summary>
public sealed class CardAchieved : ListeningGameModeBehaviour, ICardBound
{
    [Serialized]
    public ItemKeyProvider AbilityKey;

    [Serialized]
    private EventSignalContainer _winEvent;

    public void Bind(AbilityCard card) => AbilityKey = card;

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_winEvent, Achieve);
    }

    private void Achieve()
    {
        StopListening();
        InventoryWrapper.Instance.AddItem(AbilityKey, 0);
    }
}
