/*
 * Sends each ad event as a colon-separated design event and, unless the ad was hidden, also as a
 * structured "ad" event.
 */
namespace Game;

/// <summary>Reports ad events to the game analytics.</summary>
public sealed class MxAdEventSenderState : AdEventState
{
    protected override void Report(AdEvent ad)
    {
        LogSending("Mx", ad);
        var isHidden = ad.Action == AdAction.Hidden;
        if (!isHidden)
            Services.Analytics.Send(
                "ad",
                ("action", ad.ActionWord),
                ("type", ad.KindWord),
                ("sdk", _adSdkName),
                ("placement", ad.Args.Placement)
            );
        // A rewarded ad displayed at placement Shop with level index 4 gives
        // "AdEvent_RV:Displayed:Shop:5".
        var action = isHidden ? ad.ActionWord : ad.Action.ToString();
        Services.Analytics.Send(
            $"AdEvent_{(ad.IsRewarded ? "RV" : "Inter")}:{action}:{ad.Args.Placement}:{LevelNumber}"
        );
    }
}
