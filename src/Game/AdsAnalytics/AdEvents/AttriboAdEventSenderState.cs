using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Reports displayed ads to the attribution service. A desktop uses the Android tokens.</summary>
public sealed class AttriboAdEventSenderState : AdEventState
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _iOSInterstitialDisplayedToken = "";

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _iOSRewardedDisplayedToken = "";

    [Serialized]
    private string _androidInterstitialDisplayedToken = "";

    [Serialized]
    private string _androidRewardedDisplayedToken = "";

    /// <summary>A label for authors; the token is what is sent.</summary>
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _interstitialEventName = "watch_interstitial";

    /// <summary>A label for authors; the token is what is sent.</summary>
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _rewardedEventName = "watch_rewarded_3";

    protected override void Report(AdEvent ad)
    {
        if (ad.Action != AdAction.Displayed || !Services.Network.IsReachable)
            return;
        LogSending("Attribo", ad);
        Services.Attribution.Track(ad.IsRewarded ? _androidRewardedDisplayedToken : _androidInterstitialDisplayedToken);
    }
}
