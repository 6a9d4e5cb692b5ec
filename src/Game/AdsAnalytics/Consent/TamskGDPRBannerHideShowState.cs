/*
 * Keeps the banner in step with the consent dialog by raising ad request signals. Entry raises a
 * show request; afterwards a dialog opening raises a hide and a closing raises another show, with
 * the same arguments throughout.
 */
namespace Game;

/// <summary>Shows the banner except while the consent dialog is open.</summary>
public sealed class TamskGDPRBannerHideShowState : MonoStateComponent
{
    [Serialized]
    private AdRequestSignalContainer _requestShow;

    [Serialized]
    private AdRequestSignalContainer _requestHide;

    [Serialized]
    private AdRequestArgs _args;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _requestShow.Raise(_args);
        this.OnConsentOpened(s => s._requestHide.Raise(s._args));
        this.OnConsentClosed(s => s._requestShow.Raise(s._args));
    }
}
