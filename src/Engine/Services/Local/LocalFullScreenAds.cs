/*
 * Shows a full-screen placeholder and turns its ending into events. Show passes through
 * Services.Respond to Open, which either reports why nothing can be shown or opens the dialog,
 * whose Ended event leads to End.
 */
namespace Engine;

/// <summary>Full-screen ads. Each loaded ad can be shown once.</summary>
internal sealed class LocalFullScreenAds(string kind, bool isRewarded) : LocalAdFormat
{
    public override void Show(string adUnit) => Services.Respond(0, () => Open(adUnit));

    private void Open(string adUnit)
    {
        // The order decides the reported code: a unit without an ad gives NotLoaded even while
        // another ad is on screen.
        if (!IsReady(adUnit))
            RaiseFailed(adUnit, AdErrorCode.NotLoaded, "No ad is loaded");
        else if (Advertisement.Current is not null)
            RaiseFailed(adUnit, AdErrorCode.OtherOnScreen, "Another ad is on the screen");
        else if (ServiceDialog.Open<Advertisement>("Services/Advertisement") is not { } ad)
            RaiseFailed(adUnit, AdErrorCode.Broken, "There is nothing to show");
        else
        {
            // The ad is used up only once the dialog is open, so a refused Show leaves it loaded.
            // A Displayed handler can already load the next one.
            Unload(adUnit);
            ad.Title = $"{kind}  ·  {adUnit}";
            // The result is cast by number, so 1 means ClosedEarly.
            ad.Ended += result => End(adUnit, (AdEnding)result);
            RaiseDisplayed(adUnit);
        }
    }

    private void End(string adUnit, AdEnding ending)
    {
        if (ending == AdEnding.Failed)
        {
            RaiseFailed(adUnit, AdErrorCode.Broken, "The ad was interrupted");
            return;
        }
        // The reward comes before Hidden, as IAdFormat states.
        if (isRewarded && ending == AdEnding.Watched)
            RaiseReward(adUnit);
        RaiseHidden(adUnit);
    }
}
