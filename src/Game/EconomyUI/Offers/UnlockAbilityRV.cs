using System.Collections;

namespace Game;

/// <summary>
/// One way to obtain an offered card: for currency, for a video or as a gift. It then plays the unlock animation.
/// </summary>
public sealed class UnlockAbilityRV : Component, ICardBound
{
    private const float FadeDuration = 0.2f;

    [Serialized]
    public ItemKeyProvider AbilityKey;

    [Serialized]
    private Button _getItButtonRV;

    [Serialized]
    private SceneObject[] DisableWhenUnlockedAnim = [];

    [Serialized]
    private VarField<boolCVK, bool> _hasCaveShopOffer = new();

    /// <summary>The saved deck, as item keys.</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _abilities = new();

    [Serialized]
    private EventSignalContainer _nextLevelRequest;

    [Serialized]
    private EventSignalContainer _abilityOfferPanelClosed;

    [Serialized]
    private EventSignalContainer _currencyNotEnough;

    /// <summary>Unlock through a rewarded video.</summary>
    [Serialized]
    private bool _showRV;

    /// <summary>Seconds from the unlock until the buttons fade.</summary>
    [Serialized]
    private float _successDelay;

    [Serialized]
    private bool _canBuyWithCurrency;

    /// <summary>The currency item.</summary>
    [Serialized]
    private ItemKeyProvider _buyWithKey;

    /// <summary>Fly the gems in first, then charge them.</summary>
    [Serialized]
    private bool GiveAwayCurrencyIfNotEnough;

    [Serialized]
    private int _giveawayCurrencyAmount;

    [Serialized, NotNegative]
    public int _buyPrice;

    [Serialized]
    private bool _continueNextLevelAfterClaimed;

    /// <summary>Seconds from the card animation until the offer closes.</summary>
    [Serialized]
    private float _delayToNextLevel;

    /// <summary>Seconds from the fade until the card animation.</summary>
    [Serialized]
    private float _delayToCardAnimation;

    [Serialized]
    private Animator _animator;

    /// <summary>Disabled when the buttons fade.</summary>
    [Serialized]
    private Animator? _disableAnimator;

    /// <summary>All buttons of the offer, so that accepting one option disables the others.</summary>
    [Serialized]
    private CanvasGroup _buttonCanvasGrp;

    [Serialized]
    private SceneObject _unlockedFX;

    private bool _isGiveAwayReserved;

    public event Action? OnPurchaseHappened;

    private bool IsGiveAway => _canBuyWithCurrency && GiveAwayCurrencyIfNotEnough;

    public void Bind(AbilityCard card) =>
        (AbilityKey, _buyPrice, _giveawayCurrencyAmount) = (card, card.Price, card.Price);

    /// <summary>Call when the offer is shown: a player who quits now finds the given currency at the next start.</summary>
    public void ReserveGiveAway()
    {
        if (_isGiveAwayReserved || DefaultPlayerInventory.Data.HasItem(AbilityKey))
            return;
        _isGiveAwayReserved = true;
        CoinHolderUI.instance?.ReserveReward(_giveawayCurrencyAmount, CoinHolderUI.Gem);
    }

    /// <summary>Plays the unlock, and puts the card into the deck's first slot.</summary>
    public void Succeed()
    {
        StartRoutine(PlayUnlock());
        var deck = _abilities.Cards();
        if (deck.Count == 0)
            deck.Add(AbilityKey.Key);
        else if (!deck.Contains(AbilityKey.Key))
            deck[0] = AbilityKey.Key;
        _abilities.Save();
        DeckManager.instance?.UpdateDeck(false);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _getItButtonRV.OnClick.AddListener(OnClick);
        _abilities.Get(null);
        _hasCaveShopOffer.Get(null);
    }

    protected override void WhenDestroyed()
    {
        _getItButtonRV.OnClick.RemoveListener(OnClick);
        base.WhenDestroyed();
    }

    private void OnClick()
    {
        // An offer that costs both currency and a video is already paid for when its video is retried.
        if (_canBuyWithCurrency && !IsGiveAway && !DefaultPlayerInventory.Data.HasItem(AbilityKey))
        {
            if (DefaultPlayerInventory.GetItemCount(_buyWithKey) < _buyPrice)
            {
                _currencyNotEnough.Raise();
                return;
            }
            Buy();
        }
        _buttonCanvasGrp.Interactable = false;
        if (_showRV)
            MarketPurchaseEventHelper.Instance.ShowVideoFor(AbilityKey, "AbilityOffer", OnVideoEnded);
        else
            StartRoutine(PlayUnlock());
    }

    private void OnVideoEnded(bool wasWatched)
    {
        if (wasWatched)
            Succeed();
        else
            _buttonCanvasGrp.Interactable = true;
    }

    private void Buy()
    {
        if (!DefaultPlayerInventory.Data.HasItem(AbilityKey))
            DefaultPlayerInventory.AddItem(AbilityKey, 1);
        DefaultPlayerInventory.RemoveItem(_buyWithKey, _buyPrice);
        OnPurchaseHappened?.Invoke();
    }

    private IEnumerator PlayUnlock()
    {
        if (IsGiveAway)
            CoinHolderUI.instance?.InstantiateCoinInMainCanvas(
                _giveawayCurrencyAmount,
                CoinHolderUI.Gem,
                _isGiveAwayReserved
            );
        yield return Yielders.Get(_successDelay);

        Tweens.Fade(_buttonCanvasGrp, 0, FadeDuration);
        _disableAnimator?.Enabled = false;
        DisableWhenUnlockedAnim.SetActiveAll(false);
        yield return Yielders.Get(_delayToCardAnimation);

        _unlockedFX.SetActive(true);
        _animator.SetTrigger("Unlocked");
        if (IsGiveAway)
            Buy();
        Log.Info("animunlocked");
        yield return Yielders.Get(_delayToNextLevel);

        _abilityOfferPanelClosed.Raise();
        if (_continueNextLevelAfterClaimed)
            _nextLevelRequest.Raise();
    }
}
