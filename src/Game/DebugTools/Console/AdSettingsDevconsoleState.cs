/*
 * Puts a group of ad buttons into the debug console when the actor enters. Each button only raises
 * a serialized signal, so whatever listens to that signal does the work. The nested options class
 * reads the signals through its owner.
 */
namespace Game;

/// <summary>Adds console buttons that request ads; the handlers' rules still decide whether one shows.</summary>
public sealed class AdSettingsDevconsoleState : MonoStateComponent
{
    [Serialized]
    private AdRequestSignalContainer _interstitialRequest;

    [Serialized]
    private AdRequestSignalContainer _rewardedRequest;

    [Serialized]
    private AdRequestSignalContainer _bannerShowRequest;

    [Serialized]
    private AdRequestSignalContainer _bannerHideRequest;

    [Serialized]
    private EventSignalContainer _refreshBanner;

    private DevconsoleAdSettings? _settings;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // The options object is built on the first enter and the same instance is passed on later
        // ones.
        DebugConsole.AddOptionContainer(_settings ??= new(this));
    }

    [DisplayName("Ads")]
    private sealed class DevconsoleAdSettings(AdSettingsDevconsoleState owner)
    {
        /// <summary>
        /// One set of arguments serves the rewarded and both banner buttons; the interstitial
        /// button builds its own, with another placement and no tag.
        /// </summary>
        private static readonly AdRequestArgs Request = new() { Placement = "Devconsole", RequestTag = "DEVCONSOLE" };

        public void ShowRewarded() => owner._rewardedRequest.Raise(Request);

        public void ShowInterstitial() => owner._interstitialRequest.Raise(new() { Placement = "Debug" });

        public void RefreshBanner() => owner._refreshBanner.Raise();

        public void ShowBanner() => owner._bannerShowRequest.Raise(Request);

        public void HideBanner() => owner._bannerHideRequest.Raise(Request);
    }
}
