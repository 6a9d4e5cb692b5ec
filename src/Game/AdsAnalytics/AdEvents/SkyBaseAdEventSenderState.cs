namespace Game;

/// <summary>Reports ad events to the backend service while the network is reachable.</summary>
public sealed class SkyBaseAdEventSenderState : AdEventState
{
    /// <summary>Also sent when an interstitial is displayed; may be empty.</summary>
    [Serialized]
    private string _extraInterstitialEventName = "watch_interstitial";

    /// <summary>Also sent when a rewarded video is displayed; may be empty.</summary>
    [Serialized]
    private string _extraRewardedEventName = "watch_rewarded_3";

    protected override void Report(AdEvent ad)
    {
        if (!Services.Network.IsReachable)
            return;
        LogSending("SkyBase", ad);
        Services.Backend.Send($"{ad.Kind}{ad.Action}", ("level", LevelNumber));
        var extra = ad.IsRewarded ? _extraRewardedEventName : _extraInterstitialEventName;
        if (ad.Action == AdAction.Displayed && extra != "")
            Services.Backend.Send(extra);
    }
}
