/*
 * While enabled, passes the static show and hide events on to the ad service for one ad unit.
 */
namespace Game;

/// <summary>Lets the ad service draw the promotion whenever <see cref="VantorCrossPromo"/> shows it.</summary>
public sealed class CrossPromoDisplay : Component
{
    [Serialized]
    private GenericKey _adUnit;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        VantorCrossPromo.onShow += Show;
        VantorCrossPromo.onHide += Hide;
    }

    protected override void WhenDisabled()
    {
        // The events are static and would otherwise keep calling this disabled component.
        VantorCrossPromo.onShow -= Show;
        VantorCrossPromo.onHide -= Hide;
        // Called directly, since a later hide event no longer arrives here.
        Hide();
        base.WhenDisabled();
    }

    private void Show() => Services.Ads.CrossPromotion.Show(_adUnit.ID);

    private void Hide() => Services.Ads.CrossPromotion.Hide(_adUnit.ID);
}
