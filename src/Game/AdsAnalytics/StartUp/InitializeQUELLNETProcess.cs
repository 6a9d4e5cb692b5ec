/*
 * Brings up the ad service once the publisher service is ready. OnProcess goes on to InitializeAds
 * at once or through the publisher's Initialized event, and the ad service answers in
 * OnAdsInitialized. From there control reaches Finish directly or, with the consent flow on,
 * through a coroutine that waits for the dialog. Success, failure and an ad service that was
 * already running all end in Finish, so only the raised event tells a failure from the rest.
 */
using System.Collections;

namespace Game;

/// <summary>Starts the ad service and runs the consent flow; it finishes once the consent dialog, if any, has closed.</summary>
public sealed class InitializeQUELLNETProcess : InitializeProcess
{
    /// <summary>Disable only for builds whose region has no consent flow.</summary>
    [Serialized]
    private bool _doGDPRFlow = true;

    /// <summary>Set on every path that ends the step.</summary>
    [Serialized]
    private boolCVK _isGDPRDoneCVK;

    [Serialized]
    private bool _verboseLogsEnabled;

    /// <summary>Maps each ad network's name to its privacy policy.</summary>
    [Serialized]
    private ToggledStringDictionary _privacyLinkContainer;

    [Serialized]
    private GenericKey _androidRewardedAdUnit;

    [Serialized]
    private GenericKey _androidInterstitialAdUnit;

    [Serialized]
    private GenericKey _androidBannerAdUnit;

    [Serialized]
    private GenericKey _iosRewardedAdUnit;

    [Serialized]
    private GenericKey _iosInterstitialAdUnit;

    [Serialized]
    private GenericKey _iosBannerAdUnit;

    /// <summary>Its id is the key of the ad service.</summary>
    [Serialized]
    private GenericKey _quellnetSdkKey;

    [Serialized]
    private EventSignalContainer _quellnetInitializedEvent;

    [Serialized]
    private EventSignalContainer _quellnetFailedInitializeEvent;

    private IVariable<bool> _isGDPRDone;

    private static IAds Ads => Services.Ads;

    private static IConsent Consent => Services.Consent;

    /// <summary>
    /// With onlyAvailableNetworks, a link is kept only if Ads.Networks contains its key: given
    /// links for A and B and only A in Networks, the result is A's link, otherwise both.
    /// </summary>
    public List<string> GetPrivacyLinks(bool onlyAvailableNetworks)
    {
        foreach (var network in Ads.Networks)
            AdLog.Info("Recognizing Available Mediated Network = " + network);
        return
        [
            .. _privacyLinkContainer
                .GetDictionary()
                .Where(link => !onlyAvailableNetworks || Ads.Networks.Contains(link.Key))
                .Select(link => link.Value),
        ];
    }

    protected override void OnProcess()
    {
        // Resolved first because Finish writes to it, and InitializeAds can reach Finish before
        // this method returns.
        _isGDPRDone = _isGDPRDoneCVK.Get(Blackboard!)!;
        if (Services.Publisher.IsInitialized)
        {
            AdLog.Info("TAMSK CORE WAS INITIALIZED, DONT HAVE TO WAIT!");
            InitializeAds();
            return;
        }
        AdLog.Info("TAMSK CORE WAS NOT INITIALIZED, WAITING...");
        Services.Publisher.Initialized += InitializeAds;
    }

    private void InitializeAds()
    {
        // Keeps a later raise of the event from running this again. After a direct call from
        // OnProcess nothing is subscribed, and the removal does nothing.
        Services.Publisher.Initialized -= InitializeAds;
        // This path skips the consent flow even when _doGDPRFlow is on.
        if (Ads.IsInitialized)
        {
            AdLog.Info("QUELLNET was already initialized! continuing without our initialization then...");
            Finish(_quellnetInitializedEvent);
            return;
        }
        GenericKey[] units =
        [
            _androidRewardedAdUnit,
            _iosRewardedAdUnit,
            _androidInterstitialAdUnit,
            _iosInterstitialAdUnit,
            _androidBannerAdUnit,
            _iosBannerAdUnit,
        ];
        Log.Info("Initializing Tamsk QUELLNET");
        // Subscribed before Initialize so that an answer raised during that call is not missed;
        // the key, user id and verbosity are also set before it.
        Ads.Initialized += OnAdsInitialized;
        Ads.Key = _quellnetSdkKey.ID;
        Ads.UserId = Application.DeviceId;
        Ads.IsVerbose = _verboseLogsEnabled;
        Ads.Initialize([.. units.Select(unit => unit.ID)]);
    }

    private void OnAdsInitialized(ConsentStatus status)
    {
        Ads.Initialized -= OnAdsInitialized;
        AdLog.Info("QUELLNET INIT PROCESS COMPLETED");
        // The callback alone doesn't mean success, so the service's own state decides.
        if (!Ads.IsInitialized)
        {
            AdLog.Info("Failed to init QuellnetSDK");
            Finish(_quellnetFailedInitializeEvent);
            return;
        }
        AdLog.Info("EXECUTING GDPR FLOW");
        if (_doGDPRFlow)
        {
            BeginConsentFlow(status);
            StaticUpdater.StartStaticCoroutine(FinishAfterDialog(status));
            return;
        }
        AdLog.Info("QuellnetSDK init Complete. NO GDPR FLOW!");
        Finish(_quellnetInitializedEvent);
    }

    private void BeginConsentFlow(ConsentStatus status)
    {
        AdLog.Info("GDPR REQUIRED");
        AdLog.Info("SETTING PRIVACY LINKS FOR GDPR");
        // The links and the update handler are in place before Consent.Initialize, so the flow has
        // them from its start.
        Consent.PrivacyLinks = GetPrivacyLinks(onlyAvailableNetworks: false);
        Consent.AdConsentUpdated += GDPRUpdateHandlerState.OnAdConsentUpdated;
        if (status != ConsentStatus.NotSet)
            AdLog.Info("CONSENT STATE = " + status);
        Consent.Initialize(status);
        if (status == ConsentStatus.Unknown)
            AdLog.Info("GRANTED CONSENT IMMEDIATELY DUE TO UNKNOWN");
    }

    /// <summary>Completes immediately if there is no dialog.</summary>
    private IEnumerator FinishAfterDialog(ConsentStatus status)
    {
        while (Consent.IsActive)
            yield return null;
        // Called directly as well, so the handler has run before the step finishes even if
        // AdConsentUpdated was not raised.
        GDPRUpdateHandlerState.OnAdConsentUpdated();
        AdLog.Info("QuellnetSDK init Complete.  Consent Dialog State = " + status);
        Finish(_quellnetInitializedEvent);
    }

    private void Finish(EventSignalContainer result)
    {
        // Set before the notification and the event, so code run by either already reads true. It
        // is true after a failed initialization too: it means the step is over, not that consent
        // was given.
        _isGDPRDone.Value = true;
        TryNotifyFinished();
        result.Raise();
    }
}
