/*
 * Describes what happened to a full-screen ad and maps its kind and action to fixed words, which
 * stay the same if an enum member is renamed.
 */
namespace Game;

public enum AdKind
{
    Interstitial,
    Rewarded,
}

public enum AdAction
{
    Attempt,
    Clicked,
    Displayed,
    Hidden,
    FailedToDisplay,
    ReceivedReward,
}

/// <summary>One event of a full-screen ad, with its names in the analytics services.</summary>
public readonly record struct AdEvent(AdKind Kind, AdAction Action, AdEventArgs Args)
{
    public bool IsRewarded => Kind == AdKind.Rewarded;

    public string KindWord => IsRewarded ? "RewardedVideo" : "Interstitial";

    /// <summary>
    /// ReceivedReward falls to the last arm, as would any action added without an arm of its own.
    /// </summary>
    public string ActionWord =>
        Action switch
        {
            AdAction.Attempt => "Request",
            AdAction.Clicked => "Clicked",
            AdAction.Displayed => "Show",
            AdAction.Hidden => "Dismissed",
            AdAction.FailedToDisplay => "FailedShow",
            _ => "RewardReceived",
        };
}
