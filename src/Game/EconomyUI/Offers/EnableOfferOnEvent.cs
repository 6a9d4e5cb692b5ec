namespace Game;

/// <summary>Flags that this level ends with an ability offer, and shows the offer on request.</summary>
public sealed class EnableOfferOnEvent : ListeningGameModeBehaviour, ICardBound
{
    [Serialized]
    public ItemKeyProvider AbilityKey;

    [Serialized]
    private EventSignalContainer _showOfferEvent;

    /// <summary>Raised instead of showing the offer if the player has obtained its card in the meantime.</summary>
    [Serialized]
    private EventSignalContainer? _offerDropped;

    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> LevelFinishNextButton = new(VariableFieldOptions.Direct);

    [Serialized]
    private VarField<boolCVK, bool> _hasAbilityOffer = new();

    /// <summary>The offer panel's objects.</summary>
    [Serialized]
    public SceneObject[] EnableObjects = [];

    /// <summary>Never set the offer flag.</summary>
    [Serialized]
    private bool _dontEnableOffer;

    public void Bind(AbilityCard card) => AbilityKey = card;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _hasAbilityOffer.Get(null);
        Listen(_showOfferEvent, ShowOffer);
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        LevelFinishNextButton.Get(null);
        if (_dontEnableOffer || InventoryWrapper.Instance.HasItem(AbilityKey))
            return;
        _hasAbilityOffer.Value = true;
        VDebug.Log("abilityoffertrue1");
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        _hasAbilityOffer.Value = false;
        StopListening();
    }

    private void ShowOffer()
    {
        StopListening();
        if (InventoryWrapper.Instance.GetItemCount(AbilityKey) < 1)
            EnableObjects.SetActiveAll(true);
        else if (_hasAbilityOffer.Value)
            _offerDropped?.Raise();
    }
}
