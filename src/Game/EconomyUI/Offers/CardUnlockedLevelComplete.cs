namespace Game;

/// <summary>Grants a card that is not yet in the inventory when the level is won, and appends it to the deck.</summary>
public sealed class CardUnlockedLevelComplete : ListeningGameModeBehaviour, ICardBound
{
    [Serialized]
    public ItemKeyProvider AbilityKey;

    /// <summary>The saved deck, as item keys.</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _abilities = new();

    [Serialized]
    private EventSignalContainer _winEvent;

    public void Bind(AbilityCard card) => AbilityKey = card;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _abilities.Get(null);
        Listen(_winEvent, Unlock);
    }

    private void Unlock()
    {
        StopListening();
        if (InventoryWrapper.Instance.HasItem(AbilityKey))
            return;
        InventoryWrapper.Instance.AddItem(AbilityKey, 1);
        _abilities.Cards().Add(AbilityKey.Key);
        _abilities.Save();
    }
}
