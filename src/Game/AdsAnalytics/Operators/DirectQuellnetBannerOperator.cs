/*
 * Forwards load, show, hide and unload for its ad unit to the banner service, and sets IsShowing
 * from its own calls.
 */
namespace Game;

public sealed class DirectQuellnetBannerOperator : BannerOperator, IVantorUnloadableAdOperator
{
    public override bool GetIsReadyFromSDK() => true;

    public void ExecuteUnload()
    {
        Services.Ads.Banner.Unload(AdUnit);
        // Lets ExecuteLoad create the banner again; with the flag still set it would only log and
        // return.
        _bannerCreated = false;
    }

    public override void RequestShow(AdRequestArgs args, Dictionary<string, object>? data)
    {
        Services.Ads.Banner.Show(AdUnit);
        IsShowing = true;
    }

    public override void RequestHide(AdRequestArgs args, Dictionary<string, object>? data)
    {
        Services.Ads.Banner.Hide(AdUnit);
        IsShowing = false;
    }

    protected override void Create() => Services.Ads.Banner.Load(AdUnit);
}
