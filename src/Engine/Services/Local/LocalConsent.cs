/*
 * Keeps the answers for ads and statistics as 1 or 0 and works out both grants from them at each
 * read. Initialize takes the region's status and may open the dialog; when the dialog ends,
 * SaveAnswers stores both answers, deletes logged events if statistics are refused, and raises the
 * events.
 */
namespace Engine;

/// <summary>Stores the player's answers in the settings file.</summary>
internal sealed class LocalConsent : IConsent
{
    private const string Ads = "ConsentAds";
    private const string Statistics = "ConsentStatistics";

    private ConsentDialog? _dialog;

    public event Action? Opened;

    public event Action? Closed;

    public event Action? AdConsentUpdated;

    public event Action? AnalyticsConsentUpdated;

    public ConsentStatus Status { get; private set; }

    /// <summary>
    /// Without a stored answer this is true for DoesNotApply and Unknown, but false for Applies and
    /// NotSet.
    /// </summary>
    public bool IsAdConsentGranted => IsGranted(Ads);

    public bool IsAnalyticsConsentGranted => IsGranted(Statistics);

    public bool IsActive => Dialog is not null;

    /// <summary>
    /// A dialog that is about to be destroyed counts as gone, so Show can already open another.
    /// </summary>
    public SceneObject? Dialog => _dialog is { IsDestroyPending: false } dialog ? dialog.SceneObject : null;

    public IReadOnlyList<string> PrivacyLinks { get; set; } = [];

    public void Initialize(ConsentStatus status)
    {
        // Set first, because the grants read below depend on it when no answer is stored.
        Status = status;
        DeleteForbiddenEvents();
        // The ads answer stands for both, as they are stored together.
        if (status == ConsentStatus.Applies && !SaveStore.Settings.Has(Ads))
            Show();
    }

    public void Show()
    {
        if (IsActive || ServiceDialog.Open<ConsentDialog>("Services/Consent/Dialog") is not { } dialog)
            return;
        // The toggles start from the current grants, so ending the dialog unchanged keeps them.
        _dialog = dialog;
        (dialog.Ads.IsOn, dialog.Statistics.IsOn) = (IsAdConsentGranted, IsAnalyticsConsentGranted);
        dialog.Ended += _ => SaveAnswers(dialog);
        Opened?.Invoke();
    }

    private void SaveAnswers(ConsentDialog dialog)
    {
        var settings = SaveStore.Settings;
        settings.Set(Ads, dialog.Ads.IsOn ? 1 : 0);
        settings.Set(Statistics, dialog.Statistics.IsOn ? 1 : 0);
        // Saved before the events are raised, so handlers read the new answers.
        settings.Save();
        DeleteForbiddenEvents();
        AdConsentUpdated?.Invoke();
        AnalyticsConsentUpdated?.Invoke();
        Closed?.Invoke();
    }

    private void DeleteForbiddenEvents()
    {
        if (!IsAnalyticsConsentGranted)
            EventFile.Delete();
    }

    /// <summary>Where consent is not required, anything not explicitly refused is granted.</summary>
    private bool IsGranted(string key) =>
        SaveStore.Settings.GetInt(key, Status is ConsentStatus.DoesNotApply or ConsentStatus.Unknown ? 1 : 0) == 1;
}
