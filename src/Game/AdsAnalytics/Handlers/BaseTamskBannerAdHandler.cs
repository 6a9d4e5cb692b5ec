/*
 * Decides when a banner opens and closes, on top of the request handling it inherits. At entry it
 * may mark an opening as pending, which the next load, or an ad that is already ready, turns into
 * one request; if the consent dialog is in the way, the request waits for its closing. Changes of
 * the main flag drive the operator directly, and the master flag is copied into the main one. An
 * optional routine switches the banner on and asks again after a delay.
 */
using System.Collections;

namespace Game;

/// <summary>Shows the banner on request or automatically, and follows the flag that enables banners.</summary>
public class BaseTamskBannerAdHandler : HideableAdHandler
{
    private const float ForceDelay = 5;

    /// <summary>Switch the banner on at entry, and request it again if it is not showing five seconds later.</summary>
    [Serialized]
    private bool _tryShowBannerAgain;

    /// <summary>Open at entry even over the consent dialog.</summary>
    [Serialized]
    private bool _alwaysShowAtStartRegardlessOfGDPR;

    /// <summary>
    /// When off, entry marks no pending opening; the forcing routine depends on its own setting and
    /// can still open the banner.
    /// </summary>
    [Serialized]
    private bool _showBannerAtEnter;

    /// <summary>Whether the banner may show right now.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _mainBannerEnabled = new();

    /// <summary>The remote master switch; while it is off, the main flag cannot be set.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _bannersEnabled = new();

    /// <summary>
    /// True from the decision at entry until the first opening request that follows from it.
    /// </summary>
    private bool _atLoadShowImmediately;
    private Subscription? _consentClosed;
    private Routine? _forcing;

    public IVariable<bool> MainBannerEnabled => _mainBannerEnabled.Variable!;

    protected override IAdFormat Format => Services.Ads.Banner;

    /// <summary>
    /// No dialog gives false. An open dialog gives true, unless it has an active child named
    /// "FixItBanner"; a missing or inactive child still counts as in the way.
    /// </summary>
    private static bool IsConsentInTheWay =>
        Services.Consent.Dialog is { } dialog
        && dialog.Transform.Find("FixItBanner") is not { SceneObject.ActiveSelf: true };

    public void AtLoadShowImmediately()
    {
        if (!_atLoadShowImmediately)
            return;
        // Cleared before the request, so later loads, such as a refresh, do not ask again.
        _atLoadShowImmediately = false;
        RequestOnEnter();
        AdLog.Info("OnEnter opening banner after load.");
    }

    public void TryShowBannerAgain()
    {
        // Ends a wait in progress, so repeated calls restart the delay instead of running two
        // routines.
        StopRoutine(_forcing);
        _forcing = StartRoutine(ForceBanner());
    }

    protected override void OnActorEnter()
    {
        // The main flag is fetched first because the handler on the next line writes to it.
        this.Subscribe(_mainBannerEnabled.Get(VariableBlackboard), (s, isOn) => s.OnMainBannerEnabledChanged(isOn));
        this.Subscribe(_bannersEnabled.Get(VariableBlackboard), (s, isOn) => s._mainBannerEnabled.Value = isOn);
        // Must precede the base call, which may start a load: OnLoaded acts on the pending flag,
        // so the flag has to be set by then.
        if (_showBannerAtEnter)
            DecidePendingOpen();
        base.OnActorEnter();
        Log.Info("VANTOR-QUELLNET: At load show banner immediately = " + _atLoadShowImmediately);
        // An ad that was ready before entry may bring no further load callback, so the pending
        // opening is used up here.
        if (IsReady.Value)
            AtLoadShowImmediately();
        if (!_tryShowBannerAgain)
            return;
        Log.Info("VANTOR-QUELLNET: Forcing Banner to show in 5 seconds.");
        TryShowBannerAgain();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        // Without this, the delayed request could still fire after the handler has exited.
        StopRoutine(_forcing);
    }

    protected override bool CheckShouldShow() => _mainBannerEnabled.Value;

    protected override void OnLoaded(string unit, AdInfo info)
    {
        base.OnLoaded(unit, info);
        AtLoadShowImmediately();
    }

    private void DecidePendingOpen()
    {
        if (_alwaysShowAtStartRegardlessOfGDPR)
            Log.Info("VANTOR-QUELLNET: Regardless of GDPR deciding to showing banner at start");
        if (_alwaysShowAtStartRegardlessOfGDPR || !IsConsentInTheWay)
            _atLoadShowImmediately = true;
        else
            _consentClosed = this.OnConsentClosed(s => s.OnGDPRClosedShowBanner());
    }

    private void OnGDPRClosedShowBanner()
    {
        // Released on first use, so later closings of the dialog do not request the banner again.
        _consentClosed?.Release();
        RequestShow("TamskBannerAdHandlerAfterGDPRClosed", "OnEnterRequestedButNotOpenedWhileGDPRActive");
    }

    private void OnMainBannerEnabledChanged(bool isOn)
    {
        var args = new AdRequestArgs { Placement = "MainBannerEnabledChange" };
        if (isOn)
        {
            AdOperator.ExecuteLoad();
            // Goes straight to the operator: no attempt event is raised, and later ad events keep
            // the placement and tag of the last accepted request.
            AdOperator.RequestShow(args, null);
            return;
        }
        AdOperator.RequestHide(args, null);
        (AdOperator as IVantorUnloadableAdOperator)?.ExecuteUnload();
    }

    private IEnumerator ForceBanner()
    {
        if (!_bannersEnabled.Value)
            yield break;
        // If this changes the flag, OnMainBannerEnabledChanged loads and shows the banner; the
        // wait gives that time to succeed before a second request.
        _mainBannerEnabled.Value = true;
        yield return Wait.Seconds(ForceDelay);
        if (AdOperator.IsShowing)
            yield break;
        Log.Info("VANTOR-QUELLNET: Forcing Banner to Show.");
        RequestOnEnter();
    }

    private void RequestOnEnter() => RequestShow("TamskBannerAdHandlerOnEnter", "OnEnter");
}
