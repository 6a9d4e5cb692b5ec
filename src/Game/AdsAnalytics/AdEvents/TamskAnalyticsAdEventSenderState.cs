/*
 * Builds the publisher's event name from the ad kind and a suffix for the action, then sends it
 * with placement and level.
 */
namespace Game;

/// <summary>Reports ad events, except attempts, to the publisher.</summary>
public sealed class TamskAnalyticsAdEventSenderState : AdEventState
{
    protected override void Report(AdEvent ad)
    {
        if (ad.Action == AdAction.Attempt)
            return;
        LogSending("Tamsk", ad);
        var kind = ad.IsRewarded ? "rewarded_video" : "interstitial";
        (string, object?) placement = ("placement", ad.Args.Placement);
        (string, object?) network = ("network", ad.Args.Network);
        (string, object?) level = ("level", LevelNumber);
        // A collected reward is sent without the network, and a failed display adds a fixed
        // reason; the remaining actions share one shape.
        if (ad.Action == AdAction.ReceivedReward)
            Services.Publisher.Send(kind + "_collect", placement, level);
        else if (ad.Action == AdAction.FailedToDisplay)
            Services.Publisher.Send(kind + "_show_fail", placement, network, level, ("reason", "Undefined"));
        else
            Services.Publisher.Send(kind + Suffix(ad.Action), placement, network, level);
    }

    /// <summary>
    /// Hidden takes the default arm, so a closed interstitial is sent as "interstitial_end".
    /// </summary>
    private static string Suffix(AdAction action) =>
        action switch
        {
            AdAction.Clicked => "_click",
            AdAction.Displayed => "_show",
            _ => "_end",
        };
}
