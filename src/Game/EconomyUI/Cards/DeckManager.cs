namespace Game;

/// <summary>One ability that can be in a deck.</summary>
public sealed class DeckObject
{
    /// <summary>The template of its card in the choice.</summary>
    [Serialized]
    public SceneObject SkillDeckObject;

    [Serialized]
    public string SkillName = "";

    [Serialized]
    public ItemKeyProvider AbilityKey;
}

/// <summary>Builds the row of cards to choose from out of the saved deck, and counts the abilities that the player owns.</summary>
public sealed class DeckManager : DirezizGameModeBehaviour, IValidatedContent
{
    public const int Slots = 3;
    public const int MaxSlots = 4;

    private static DeckManager? _instance;

    /// <summary>Every ability that can be in a deck.</summary>
    [Serialized]
    public List<DeckObject> AllSkillsGeneral = [];

    [Serialized]
    private EventSignalContainer _activatePowerUpButtonsRequest;

    /// <summary>The saved deck, as item keys.</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _abilities = new();

    /// <summary>Holds the cards. It may be hidden, unlike the manager.</summary>
    [Serialized]
    private StackLayout _horizontalLayout;

    [Serialized]
    private AspectRatioFitter _aspectRatioFitter;

    [Serialized]
    private int _layoutSpacing;

    /// <summary>Aspect ratio of a row of three cards.</summary>
    [Serialized]
    private float _persistentAspectRatio;

    private readonly Dictionary<string, DeckObject> _deckDictionary = [];

    static DeckManager() => Runtime.OnReset(() => _instance = null);

    public event Action? onDeckRebuilt;

    public static DeckManager? instance => Alive(_instance) ? _instance : null;

    /// <summary>Owned abilities, as last counted.</summary>
    public int AbilityCount { get; private set; }

    public List<SceneObject> CurrentDeck { get; } = [];

    private IEnumerable<string> OwnedKeys =>
        AllSkillsGeneral.Select(skill => skill.AbilityKey.Key).Where(InventoryWrapper.Instance.HasItem);

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        from skill in AllSkillsGeneral
        where Alive(skill.AbilityKey) && GetComponent<PlayerAbilityPermitter>()?.Knows(skill.AbilityKey) == false
        select new ContentError(
            $"{skill.AbilityKey.Name} has no ability in the {nameof(PlayerAbilityPermitter)}",
            nameof(skill.AbilityKey),
            skill.AbilityKey.Path
        );

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _instance = instance ?? this;
        _abilities.Get(null);
        UpdateAbilityCount();
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        VDebug.Log("Get start");
        UpdateDeck(false);
    }

    public bool Knows(string key) => _deckDictionary.ContainsKey(key);

    public void UpdateAbilityCount() => AbilityCount = OwnedKeys.Count();

    public void UpdateDeck(bool ShowAbilityButtons)
    {
        foreach (var card in CurrentDeck)
        {
            card.SetActive(false);
            Destroy(card);
        }
        CurrentDeck.Clear();
        foreach (var key in UsableDeck())
            CurrentDeck.Add(CreateCard(_deckDictionary[key]));
        LayOut();
        onDeckRebuilt?.Invoke();
        if (ShowAbilityButtons)
            _activatePowerUpButtonsRequest.Raise();
    }

    public void Show() => Log.Info(_abilities.Cards().FirstOrDefault() ?? "", this);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (var skill in AllSkillsGeneral)
            _deckDictionary[skill.AbilityKey.Key] = skill;
    }

    /// <summary>
    /// Skipped entries stay saved, since another version of the game may know them. A choice without cards would pause
    /// the game forever, so a deck without usable ones gets some of the player's cards.
    /// </summary>
    private string[] UsableDeck()
    {
        var deck = _abilities.Cards();
        string[] usable = [.. deck.Where(IsUsable).Distinct().Take(MaxSlots)];
        if (usable.Length > 0)
            return usable;
        usable = [.. OwnedKeys.Take(Slots)];
        deck.AddRange(usable);
        return usable;
    }

    private bool IsUsable(string? key)
    {
        if (key is not null && Knows(key) && InventoryWrapper.Instance.HasItem(key))
            return true;
        Log.Warning($"Skipped the deck entry {key}: there is no such card, or it is not owned", this);
        return false;
    }

    private SceneObject CreateCard(DeckObject skill)
    {
        var card = Instantiate(skill.SkillDeckObject, _horizontalLayout.Transform);
        if (skill.AbilityKey is AbilityCard ability)
            CardBinding.Bind(card, ability);
        card.GetComponent<Button>()?.IsMain = CurrentDeck.Count == 0;
        return card;
    }

    private void LayOut()
    {
        var ratio = _persistentAspectRatio * CurrentDeck.Count / Slots;
        Log.Info($"NewAspectRatioIs : {ratio}");
        (_horizontalLayout.Padding, _horizontalLayout.Gap, _aspectRatioFitter.AspectRatio) =
            CurrentDeck.Count == 2 ? (140, 52, 2) : (0, _layoutSpacing, ratio);
    }
}
