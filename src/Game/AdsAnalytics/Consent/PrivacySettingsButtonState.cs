/*
 * A click first hides the banner and the cross promotion, then opens the consent dialog. When the
 * dialog closes, the banner returns if it was shown before. The Closed event links the two halves.
 */
namespace Game;

/// <summary>Offers a button that reopens the consent dialog, for players to whom consent applies.</summary>
public class PrivacySettingsButtonState : MonoStateComponent
{
    private static readonly AdRequestArgs Request = new() { Placement = "ReActivatePrivacySettingsButton" };

    [Serialized]
    private Button _button;

    [Serialized]
    private VarField<boolCVK, bool> _isBannerShown = new();

    [Serialized]
    private AdRequestSignalContainer _showBanner;

    [Serialized]
    private AdRequestSignalContainer _hideBanner;

    [Serialized]
    private AdRequestSignalContainer? _hideCrossPromo;

    /// <summary>
    /// Carries the banner's state from the opening of the dialog to its closing.
    /// </summary>
    private bool _wasBannerActive;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _isBannerShown.Get(VariableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.OnClick(_button, s => s.OnButtonClicked());
        // Checked on each update, so the button follows a consent status that changes while the
        // state is active.
        this.OnUpdate(s => s._button.SceneObject.SetActive(Services.Consent.Status == ConsentStatus.Applies));
    }

    protected virtual void OnGDPRShown()
    {
        // Must be read before the flag is cleared below, or the banner would never return.
        _wasBannerActive = _isBannerShown.Value;
        _hideCrossPromo?.Raise(Request);
        _hideBanner.Raise(Request);
        _isBannerShown.Value = false;
        // Outlives the state, so that the banner comes back even if the settings close first.
        Services.Consent.Closed += OnGDPRHidden;
    }

    protected virtual void OnGDPRHidden()
    {
        // Each opening subscribes anew, so the handler removes itself after one use.
        Services.Consent.Closed -= OnGDPRHidden;
        if (!_wasBannerActive)
            return;
        _isBannerShown.Value = true;
        _showBanner.Raise(Request);
    }

    private void OnButtonClicked()
    {
        Log.Info("gdpr button clicked");
        // Runs before Show, so the Closed handler is in place when the dialog opens.
        OnGDPRShown();
        Services.Consent.Show();
    }
}
