/*
 * Adapts the interstitial and rewarded formats to the operator interface; the two subclasses only
 * choose the format and its name for the log. Initialize must run before a show, because IsShowing
 * follows the format's events, and Finish removes the same handlers.
 */
namespace Game;

/// <summary>Loads and shows a full-screen format of the ad service.</summary>
public abstract class FullScreenAdOperator(string formatName) : AdOperator
{
    protected abstract IAdFormat Format { get; }

    public override void Initialize()
    {
        Format.Displayed += OnDisplay;
        Format.Hidden += OnHidden;
        Format.DisplayFailed += OnDisplayFailed;
    }

    public override void Finish()
    {
        Format.Displayed -= OnDisplay;
        Format.Hidden -= OnHidden;
        Format.DisplayFailed -= OnDisplayFailed;
    }

    public override bool GetIsReadyFromSDK() => Format.IsReady(AdUnit);

    public override void ExecuteLoad()
    {
        // An ad that is already loaded is kept, and only a log line is written.
        if (!WarnIfLoaded(Format, formatName))
            Format.Load(AdUnit);
    }

    /// <summary>
    /// Does not touch IsShowing, which turns true only when the format reports the ad as displayed.
    /// </summary>
    public override void RequestShow(AdRequestArgs args, Dictionary<string, object>? data) => Format.Show(AdUnit);

    private void OnDisplay(string adUnit, AdInfo info) => IsShowing = true;

    private void OnHidden(string adUnit, AdInfo info) => IsShowing = false;

    private void OnDisplayFailed(string adUnit, AdError error, AdInfo info) => IsShowing = false;
}

public sealed class DirectQuellnetInterstitialOperator() : FullScreenAdOperator("interstitial")
{
    protected override IAdFormat Format => Services.Ads.Interstitial;
}

public sealed class DirectQuellnetRewardedOperator() : FullScreenAdOperator("rewarded")
{
    protected override IAdFormat Format => Services.Ads.Rewarded;
}
