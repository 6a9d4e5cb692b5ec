namespace Game;

/// <summary>
/// The cave's shop: builds a cell for each rocket piece, tracks the missing ones, and raises events when it opens and
/// closes.
/// </summary>
public sealed class RocketShopHandler : ListeningApplicationBehaviour
{
    /// <summary>The last piece is on sale from this level number on.</summary>
    public const int LastPieceLevel = 40;

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>Whether this level ends in the cave; cleared when the shop is destroyed.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _hasCaveShopOffer = new();

    [Serialized]
    private VarField<boolCVK, bool> _completedAllRocketPieces = new();

    [Serialized]
    private VarField<boolCVK, bool> _caveSceneOpened = new();

    [Serialized]
    private VarField<boolCVK, bool> _hasMoneyToBuyRocketPart = new();

    [Serialized]
    private VarField<UIPanelKeyCVK, UIPanelKey> _visiblePanel = new();

    /// <summary>Receives <see cref="CaveShopPanel"/>.</summary>
    [Serialized]
    private VarField<SceneObjectCVK, SceneObject> _caveShopPanel = new();

    [Serialized]
    private SceneObject CaveShopPanel;

    [Serialized]
    private Animator CaveShopAnimator;

    /// <summary>Template of one shop cell.</summary>
    [Serialized]
    private SceneObject ItemPrefab;

    /// <summary>In shop order.</summary>
    [Serialized]
    private List<Item> AllItemsList = [];

    /// <summary>Parent of the cells.</summary>
    [Serialized]
    private SceneObject LayoutParent;

    [Serialized]
    private SceneObject? PopUpPanel;

    [Serialized]
    private RectTransform ScrollRectTransform;

    [Serialized]
    private GridLayout ScrollGridLayout;

    [Serialized]
    private SceneObject _exitCaveButton;

    [Serialized]
    private EventSignalContainer _buyEvent;

    [Serialized]
    private EventSignalContainer _onWin;

    /// <summary>Rebuilds the shop and shows the exit button.</summary>
    [Serialized]
    private EventSignalContainer _updateShopUi;

    [Serialized]
    private EventSignalContainer _rocketShopOpened;

    [Serialized]
    private EventSignalContainer _rocketShopClosed;

    [Serialized]
    private PanelRequestSignalContainer _openPanelImmediately;

    [Serialized]
    private EventSignalContainer _openPreviousPanel;

    [Serialized]
    private UIPanelKey _panelKey;

    [Serialized]
    private ItemKeyProvider _coinKey;

    /// <summary>Points at the first cell in a session that began on the first level.</summary>
    [Serialized]
    private SceneObject? _tutorialObject;

    private readonly Dictionary<string, Item> _unpurchased = [];
    private float _initScrollRectTransformX;
    private bool _isPrepared;
    private bool _tutorial;
    private bool _wasThereAVisiblePanelWhenOpen;
    private string _lastBoughtItemKey = "";

    static RocketShopHandler() => Runtime.OnReset(() => Instance = null);

    /// <summary>The one that was enabled last.</summary>
    public static RocketShopHandler? Instance { get; private set; }

    public IReadOnlyDictionary<string, Item> _unpurchasedItems => _unpurchased;

    /// <summary>Some missing piece costs less than the player has.</summary>
    public bool hasMoneyToBuy { get; private set; }

    /// <summary>Set when the shop is opened after a level; the exit consumes it.</summary>
    public bool LoadNextLevelOnCloseTrigger { get; set; }

    /// <summary>The player can finish the rocket now; the last piece costs whatever remains after the others.</summary>
    public bool CanBuyAllMissing =>
        LevelNumber >= LastPieceLevel
        && _unpurchased.Values.Where(item => item != AllItemsList[^1]).Sum(item => item.ItemPrice) <= Coins;

    private int Coins => DefaultPlayerInventory.GetItemCount(_coinKey);

    private int LevelNumber => _levelIndex.Value + 1;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        if (_isPrepared)
            return;
        _isPrepared = true;
        DefaultPlayerInventory.onItemAdded += OnItemAdded;
        _levelIndex.Get(null);
        _hasCaveShopOffer.Get(null);
        _completedAllRocketPieces.Get(null);
        _caveSceneOpened.Get(null);
        _hasMoneyToBuyRocketPart.Get(null);
        _visiblePanel.Get(null);
        _caveShopPanel.Get(null);
        Listen(_updateShopUi, OnUpdateRequested);
        _initScrollRectTransformX = ScrollRectTransform.AnchoredPosition.X;
        _caveShopPanel.Value = CaveShopPanel;
        _tutorial = _levelIndex.Value == 0;
        _completedAllRocketPieces.onVariableValueChanged += OnCompletedChanged;
        UpdateShopUI();
        DecideHasMoneyToBuy();
    }

    public void NotifyOpen()
    {
        // Read first: the request makes the shop's own panel the visible one.
        _wasThereAVisiblePanelWhenOpen = Alive(_visiblePanel.Value);
        _openPanelImmediately.Raise(new(_panelKey, WaitForOtherPanelDisappear: true, OtherClosesImmediately: false));
        _rocketShopOpened.Raise();
    }

    public void NotifyClose()
    {
        _rocketShopClosed.Raise();
        VDebug.Log("Rocket shop closed");
    }

    public void OpenPreviousPanel()
    {
        if (!_wasThereAVisiblePanelWhenOpen)
            return;
        _openPreviousPanel.Raise();
        VDebug.Log("Rocket shop open previous panel");
    }

    public void CaveSceneIntroAnimation()
    {
        CaveShopAnimator.SetTrigger("Intro");
        VDebug.Log("CaveSceneIntro");
    }

    public void PopUpPanelSetActive(bool set) => PopUpPanel?.SetActive(set);

    public void LaunchRocket() => _caveSceneOpened.Value = false;

    /// <summary>Replaces all cells, and scrolls to the first missing piece.</summary>
    public void UpdateShopUI()
    {
        ClearCells();
        _unpurchased.Clear();
        foreach (var item in AllItemsList.Where(item => !item.IsOwned))
            _unpurchased[item.ItemKey.Key] = item;
        var owned = AllItemsList.TakeWhile(item => item.IsOwned).Count();
        for (var i = 0; i < AllItemsList.Count; i++)
            BuildCell(i, isFirstMissing: i == owned);
        ScrollToElement(owned);
        // Done here rather than on purchase, so that a rocket finished before a restart can still be launched.
        _completedAllRocketPieces.Value = _unpurchased.Count == 0;
    }

    public void ScrollToElement(int elementIndex) =>
        ScrollRectTransform.AnchoredPosition = ScrollRectTransform.AnchoredPosition with
        {
            X = _initScrollRectTransformX - (ScrollGridLayout.Cell.X + ScrollGridLayout.Gap) * elementIndex,
        };

    /// <summary>A balance equal to the price doesn't count here, although it is enough to buy the piece.</summary>
    public void DecideHasMoneyToBuy()
    {
        // False first, to raise the change even if it stays true: the badge also depends on which pieces are left.
        _hasMoneyToBuyRocketPart.Value = hasMoneyToBuy = false;
        _hasMoneyToBuyRocketPart.Value = hasMoneyToBuy = _unpurchased.Values.Any(item => item.ItemPrice < Coins);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Instance = this;
        _buyEvent.Register(OnItemBought);
        _onWin.Register(DecideHasMoneyToBuy);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _buyEvent.Unregister(OnItemBought);
        _onWin.Unregister(DecideHasMoneyToBuy);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        if (!_isPrepared)
            return;
        _hasCaveShopOffer.Value = false;
        DefaultPlayerInventory.onItemAdded -= OnItemAdded;
        _completedAllRocketPieces.onVariableValueChanged -= OnCompletedChanged;
    }

    private void OnItemAdded(string key, int amount) => _lastBoughtItemKey = key;

    private void OnCompletedChanged(bool isCompleted)
    {
        if (isCompleted)
            _exitCaveButton.SetActive(false);
    }

    private void OnUpdateRequested()
    {
        UpdateShopUI();
        _exitCaveButton.SetActive(!_completedAllRocketPieces.Value);
    }

    private void OnItemBought()
    {
        Log.Info("OnItemBoughtEntered");
        _tutorialObject?.SetActive(false);
        if (!_unpurchased.Remove(_lastBoughtItemKey, out var item))
        {
            VDebug.Log("Last bought doesnt contain in unpurchused items : key : " + _lastBoughtItemKey);
            return;
        }
        VDebug.Log("_lastBought is " + _lastBoughtItemKey);
        item.PiecePrefab.SetActive(true);
        DecideHasMoneyToBuy();
        VDebug.Log(_unpurchased.Count.ToString());
        UpdateShopUI();
    }

    private void ClearCells()
    {
        // Otherwise the tutorial hand would be destroyed with its cell.
        _tutorialObject?.SetActive(false);
        _tutorialObject?.Transform.SetParent(ScrollRectTransform.Parent, false);
        foreach (var cell in LayoutParent.Transform.Children)
        {
            cell.SceneObject.SetActive(false);
            Destroy(cell.SceneObject);
        }
    }

    private void BuildCell(int index, bool isFirstMissing)
    {
        var item = AllItemsList[index];
        var cell = Instantiate(ItemPrefab, LayoutParent.Transform).GetComponent<ItemUI>()!;
        var button = cell.BuyRocketItemButton;
        var price = item.ItemPrice;
        if (index == AllItemsList.Count - 1)
        {
            cell.ItemLocked = _unpurchased.Count > 1 || LevelNumber < LastPieceLevel;
            if (!cell.ItemLocked)
                price = Coins / 10 * 10;
        }
        (button._itemToBuy, button._price, button.DestroyParentOnBuy) = (item.ItemKey, price, false);
        cell.Show(item.ItemName, item.ItemImage, price);
        // The Enter key must never start a video.
        button.GetComponent<Button>()?.IsMain = isFirstMissing && price <= Coins;
        if (index != 0 || !_tutorial || !Alive(_tutorialObject))
            return;
        _tutorialObject.Transform.SetParent(button.Transform, false);
        _tutorialObject.SetActive(true);
    }

    /// <summary>One rocket piece.</summary>
    public sealed class Item
    {
        [Serialized]
        public string ItemName = "";

        [Serialized]
        public Sprite ItemImage;

        [Serialized, NotNegative]
        public int ItemPrice;

        [Serialized]
        public ItemKeyProvider ItemKey;

        /// <summary>The piece on the rocket in the cave, shown once bought.</summary>
        [Serialized]
        public SceneObject PiecePrefab;

        public bool IsOwned => DefaultPlayerInventory.Data.HasItem(ItemKey);
    }
}
