/*
 * Raises _abilityOfferPanelClosed on every click, preceded by _event only if the cave shop flag is
 * false. The flag is read at the click rather than at the start, so a later change still counts.
 * The click listener is held from WhenStarted until WhenDestroyed.
 */
namespace Game;

/// <summary>Declines the ability offer.</summary>
public sealed class AbilityNoThanksButton : Component
{
    [Serialized]
    private VarField<boolCVK, bool> _hasCaveShopOffer = new();

    /// <summary>Raised unless the cave follows.</summary>
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private EventSignalContainer _abilityOfferPanelClosed;

    [Serialized]
    private Button _button;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _hasCaveShopOffer.Get(null);
        _button.OnClick.AddListener(Decline);
    }

    protected override void WhenDestroyed()
    {
        _button.OnClick.RemoveListener(Decline);
        base.WhenDestroyed();
    }

    private void Decline()
    {
        if (!_hasCaveShopOffer.Value)
            _event.Raise();
        _abilityOfferPanelClosed.Raise();
    }
}
