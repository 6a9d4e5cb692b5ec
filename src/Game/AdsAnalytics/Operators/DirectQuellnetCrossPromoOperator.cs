/*
 * Forwards load, show and hide to static methods of the cross promotion, without using the ad unit
 * or the request arguments.
 */
namespace Game;

/// <summary>Drives <see cref="VantorCrossPromo"/> instead of an ad service.</summary>
public sealed class DirectQuellnetCrossPromoOperator : AdOperator
{
    private bool _crossPromoCreated;

    /// <summary>
    /// Readiness means that ExecuteLoad has run on this operator, so a promotion created elsewhere
    /// does not count until then.
    /// </summary>
    public override bool GetIsReadyFromSDK() => _crossPromoCreated;

    public override void ExecuteLoad()
    {
        VantorCrossPromo.CreateIfNotExists();
        _crossPromoCreated = true;
    }

    public override void RequestShow(AdRequestArgs args, Dictionary<string, object>? data)
    {
        VantorCrossPromo.ShowCrossPromoStatic();
        IsShowing = true;
    }

    public override void RequestHide(AdRequestArgs args, Dictionary<string, object>? data)
    {
        VantorCrossPromo.HideCrossPromoStatic();
        IsShowing = false;
    }
}
