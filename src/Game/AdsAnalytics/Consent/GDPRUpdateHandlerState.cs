namespace Game;

/// <summary>Passes later changes of the ad consent on to the ad service.</summary>
public sealed class GDPRUpdateHandlerState : MonoStateComponent
{
    internal static void OnAdConsentUpdated() => Services.Ads.HasUserConsent = Services.Consent.IsAdConsentGranted;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        this.Subscribe(
            Services.Consent,
            (c, h) => c.AdConsentUpdated += h,
            (c, h) => c.AdConsentUpdated -= h,
            _ => OnAdConsentUpdated()
        );
    }
}
