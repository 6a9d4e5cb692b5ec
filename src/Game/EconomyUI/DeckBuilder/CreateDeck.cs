using System.Collections;

namespace Game;

/// <summary>The saved deck by ability id; each value is the ability's name, "_" and the id.</summary>
public record struct CreateDeckEventArg(SortedDictionary<int, string> SortedChangedDeckAbilityIDs);

/// <summary>
/// The deck builder: pauses the game, lets the player fill the slots with owned cards, and saves the result.
/// </summary>
public sealed class CreateDeck : ListeningGameModeBehaviour
{
    public const string Empty = "Empty";

    /// <summary>Below the panel, from where the intro slides the grid in.</summary>
    private static readonly Vector2 GridStart = new(0, -1000);
    private static CreateDeck? _instance;

    [Serialized]
    private SceneObject _panel;

    [Serialized]
    private RectTransform EmptySlot1;

    [Serialized]
    private RectTransform EmptySlot2;

    [Serialized]
    private RectTransform EmptySlot3;

    [Serialized]
    private RectTransform EmptySlot4;

    [Serialized]
    private SceneObject ExitButtonDisabled;

    [Serialized]
    private SceneObject ExitButtonEnabled;

    [Serialized]
    private ChangeDeckExitButton ExitButton;

    /// <summary>Shows how many cards are still missing.</summary>
    [Serialized]
    private Text? _hint;

    [Serialized]
    private Ease _easeType = Ease.OutBack;

    /// <summary>Seconds of real time that a card takes to reach its slot.</summary>
    [Serialized]
    private float _moveDuration;

    [Serialized]
    private RectTransform _gridLayoutGroupRT;

    /// <summary>The builders that have already been opened.</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _collectedIDs = new();

    /// <summary>The saved deck, as item keys.</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _abilities = new();

    /// <summary>Whether the fourth slot has been revealed.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _isFourthSlotAnimShown = new();

    /// <summary>The item that unlocks the fourth slot.</summary>
    [Serialized]
    private ItemKeyProvider _fourthAbilityItem;

    [Serialized]
    private EventSignalContainer _createDeckOpened;

    [Serialized]
    private EventSignalContainer _createDeckClosed;

    [Serialized]
    private EventSignalContainer _createDeckOpenRequest;

    /// <summary>The tutorial hand, hidden at the first pick.</summary>
    [Serialized]
    private SceneObject HandInstruction;

    /// <summary>Open by itself when this level first starts.</summary>
    [Serialized]
    private bool ShowAtLevelStart;

    /// <summary>Seconds from the level's start until it opens by itself.</summary>
    [Serialized]
    private float _enableDelay;

    /// <summary>Receives the trigger "Intro" on opening.</summary>
    [Serialized]
    private Animator anim;

    /// <summary>Offers no cards for sale until it is next closed.</summary>
    [Serialized]
    public bool CreateDeckInGame;

    private readonly List<SceneObject> _instantiatedDummyCardObjects = [];
    private string _monoID = "";
    private bool _deckCompleted;
    private bool _canAddToDeck;

    static CreateDeck() => Runtime.OnReset(() => _instance = null);

    public event Action<CreateDeckEventArg>? onCreateDeckCompleted;

    public static CreateDeck? instance => Alive(_instance) ? _instance : null;

    /// <summary>The deck being built: an item key or <see cref="Empty"/> for each slot.</summary>
    public List<string> CreateDeckList { get; } = [];

    /// <summary>Opened from the ability choice, which shows its buttons again afterward.</summary>
    public bool RVSuccess { get; set; }

    private static int AbilityCount => DeckManager.instance!.AbilityCount;

    private int SlotCount =>
        DefaultPlayerInventory.Data.HasItem(_fourthAbilityItem) ? DeckManager.MaxSlots : DeckManager.Slots;

    private bool IsFourthSlotDue => AbilityCount > DeckManager.Slots && !_isFourthSlotAnimShown.Value;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _instance = instance ?? this;
        _collectedIDs.Get(null);
        _abilities.Get(null);
        _isFourthSlotAnimShown.Get(null);
        _monoID = GetComponent<SceneBehaviourID>()?.ID ?? "";
        _canAddToDeck = true;
        if (_isFourthSlotAnimShown.Value)
            EmptySlot4.SceneObject.SetActive(true);
        StopListening();
        Listen(_createDeckOpenRequest, () => InterruptPlay(0));
        DefaultPlayerInventory.onItemAdded += OnItemAdded;
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        if (ShowAtLevelStart && AbilityCount > 2 && _collectedIDs.Value?.Contains(_monoID) != true)
            InterruptPlay(_enableDelay);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        StopListening();
    }

    public void EnableCreateDeckOverlay(float enableDelay)
    {
        if (_panel.ActiveSelf)
            return;
        _createDeckOpened.Raise();
        ReorderGrid();
        StopAllRoutines();
        _canAddToDeck = !IsFourthSlotDue;
        StartRoutine(Open(enableDelay));
    }

    public void AddToDeck(string name, SceneObject cardObject)
    {
        if (!_canAddToDeck)
            return;
        HandInstruction.SetActive(false);
        var index = CreateDeckList.IndexOf(Empty);
        if (index >= 0 && !CreateDeckList.Contains(name))
        {
            CreateDeckList[index] = name;
            FlyCopy(cardObject, ((RectTransform[])[EmptySlot1, EmptySlot2, EmptySlot3, EmptySlot4])[index]);
        }
        CheckCompletion();
        if (_deckCompleted)
            Focus.MoveToMain();
    }

    public void RemoveFromDeck(string name, SceneObject cardObject)
    {
        if (CreateDeckList.IndexOf(name) is >= 0 and var index)
            CreateDeckList[index] = Empty;
        Destroy(cardObject);
        CheckCompletion();
    }

    public void CreateDeckExitButton()
    {
        if (!_deckCompleted)
            return;
        _deckCompleted = false;
        var level = RQMainGroups.LevelFlowData;
        level.CreatingDeck = false;
        RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>().CanMove = true;
        AdRequestProvider.TryShowBanner(default);
        // An ability choice underneath is still waiting for input.
        Time.Scale = level.IsChoosingAbility ? 0 : 1;
        level.UIManager.ToggleJoystickPanel(IsGameModeRunning && !level.IsChoosingAbility);
        SaveDeck();
        ShowGroup(false);
        DeckManager.instance!.UpdateDeck(RVSuccess);
        CreateDeckInGame = RVSuccess = false;
        _panel.SetActive(false);
        _createDeckClosed.Raise();
    }

    protected override void StopListening()
    {
        base.StopListening();
        DefaultPlayerInventory.onItemAdded -= OnItemAdded;
    }

    private void InterruptPlay(float delay)
    {
        EnableCreateDeckOverlay(delay);
        RQMainGroups.LevelFlowData.CreatingDeck = true;
    }

    private IEnumerator Open(float delay)
    {
        ShowGroup(false);
        // Invisible during the delay, but it already covers everything below, so that no other screen can open.
        _panel.GetComponent<CanvasGroup>()!.BlocksRaycasts = true;
        _panel.SetActive(true);
        if (!(_collectedIDs.Value ??= []).Contains(_monoID))
            _collectedIDs.Value.Add(_monoID);
        _instantiatedDummyCardObjects.ForEach(copy => Destroy(copy));
        _instantiatedDummyCardObjects.Clear();
        yield return Yielders.Get(delay);

        anim.SetTrigger("Intro");
        AdRequestProvider.TryHideBanner(default);
        Time.Scale = 0;
        CreateDeckList.Clear();
        CreateDeckList.AddRange(Enumerable.Repeat(Empty, SlotCount));
        CheckCompletion();
        ShowGroup(true);
        _gridLayoutGroupRT.AnchoredPosition = GridStart;
        if (_canAddToDeck)
            yield break;

        yield return Yielders.GetRealtime(1);
        RevealFourthSlotIfDue();
        yield return Yielders.GetRealtime(0.3f);
        _canAddToDeck = true;
    }

    private void ShowGroup(bool isShown)
    {
        var group = _panel.GetComponent<CanvasGroup>()!;
        (group.Alpha, group.BlocksRaycasts, group.Interactable) = (isShown ? 1 : 0, isShown, isShown);
    }

    private void OnItemAdded(string key, int amount)
    {
        // Ignore other items, such as the coins that arrive throughout a fight.
        if (key != _fourthAbilityItem.Key && !DeckManager.instance!.Knows(key))
            return;
        ReorderGrid();
        DeckManager.instance!.UpdateAbilityCount();
        if (CreateDeckList.Count == DeckManager.Slots && SlotCount > DeckManager.Slots)
            CreateDeckList.Add(Empty);
        RevealFourthSlotIfDue();
        if (_panel.ActiveSelf)
            CheckCompletion();
    }

    private void RevealFourthSlotIfDue()
    {
        if (!IsFourthSlotDue)
            return;
        EmptySlot4.SceneObject.SetActive(true);
        _isFourthSlotAnimShown.Value = true;
    }

    /// <summary>Owned cards come first; otherwise the order stays.</summary>
    private void ReorderGrid()
    {
        var next = 0;
        foreach (var cell in _gridLayoutGroupRT.Children.ToArray())
            if (cell.GetChild(0).GetComponent<CardObject>() is { IsUnlocked: true })
                cell.SiblingIndex = next++;
    }

    private void FlyCopy(SceneObject card, RectTransform slot)
    {
        var copy = Instantiate(card, _panel.Transform);
        var rect = (RectTransform)copy.Transform;
        _instantiatedDummyCardObjects.Add(copy);
        rect.At(new Vector2(0.5f), default, ((RectTransform)card.Transform).Size);
        (rect.Position, rect.LocalScale) = (card.Transform.Position, Vector3.One);
        Destroy(copy.GetComponent<DoScaleButtonClick>());
        Destroy(copy.GetComponent<IClickReport>() as Component);
        copy.GetComponent<CreateDeckAbilityCard>()!.Selected = true;
        copy.GetComponent<Button>()?.IsMain = false;
        Tweens.Scale(rect, slot.LocalScale, _moveDuration).Unscaled();
        Tweens.Move(rect, slot.Position, _moveDuration).Ease(_easeType).Unscaled().OnDone(Land);

        void Land()
        {
            rect.SetParent(slot);
            (rect.AnchoredPosition, rect.LocalScale) = (Vector2.Zero, Vector3.One);
        }
    }

    /// <summary>A player who owns fewer cards than there are slots places all of them.</summary>
    private void CheckCompletion()
    {
        var missing = Math.Min(CreateDeckList.Count, AbilityCount) - CreateDeckList.Count(entry => entry != Empty);
        _deckCompleted = missing <= 0;
        ExitButtonDisabled.SetActive(!_deckCompleted);
        ExitButtonEnabled.SetActive(_deckCompleted);
        if (_deckCompleted)
            ExitButton.DoScaleUp();
        else
            ExitButton.StopScaleUp();
        _hint?.Value = missing switch
        {
            <= 0 => "",
            1 => "Pick one more card",
            _ => $"Pick {missing} cards",
        };
        foreach (var card in _gridLayoutGroupRT.GetComponentsInChildren<CreateDeckAbilityCard>(includeInactive: true))
            card.ShowUse(CreateDeckList.Contains(card.AbilityKey.Key), _deckCompleted);
    }

    private void SaveDeck()
    {
        var deck = _abilities.Cards();
        deck.Clear();
        deck.AddRange(CreateDeckList.Where(entry => entry != Empty));
        _abilities.Save();
        var sorted = new SortedDictionary<int, string>();
        foreach (var key in deck)
            if (key.Split(',', '=') is [_, var name, _, var number, ..] && int.TryParse(number, out var id))
                sorted[id] = $"{name}_{id}";
        onCreateDeckCompleted?.Invoke(new(sorted));
    }
}
