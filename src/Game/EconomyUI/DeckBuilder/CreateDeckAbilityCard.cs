namespace Game;

/// <summary>Adds its card to the deck when pressed; pressing the copy in a slot removes it again.</summary>
public sealed class CreateDeckAbilityCard : Component, ICardBound
{
    [Serialized]
    private Button _button;

    [Serialized]
    public ItemKeyProvider AbilityKey;

    [Serialized]
    private AudioClip? CardDrawSound;

    /// <summary>This is a copy in a slot.</summary>
    public bool Selected { get; set; }

    public void Bind(AbilityCard card) => AbilityKey = card;

    /// <summary>Until the deck is complete, Enter picks the first card that is not in it.</summary>
    public void ShowUse(bool isInDeck, bool isDeckComplete)
    {
        GetComponent<CardFace>()?.IsFaded = isInDeck;
        _button.IsMain = !isInDeck && !isDeckComplete;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _button.OnClick.AddListener(Toggle);
    }

    private void Toggle()
    {
        if (Selected)
        {
            CreateDeck.instance!.RemoveFromDeck(AbilityKey.Key, SceneObject);
            return;
        }
        CreateDeck.instance!.AddToDeck(AbilityKey.Key, SceneObject);
        SoundManager.i?.PlaySFX(CardDrawSound, 1);
    }
}
