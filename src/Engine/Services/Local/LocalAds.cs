/*
 * Groups the four simulated ad formats and imitates the service's start-up. Initialize completes
 * through Services.Respond after StartTime; the formats read IsInitialized through Services.Ads
 * when a load ends.
 */
namespace Engine;

/// <summary>A stand-in for the ad service that shows placeholders.</summary>
internal sealed class LocalAds : IAds
{
    private const float StartTime = 0.3f;

    public event Action<ConsentStatus>? Initialized;

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// The private getter lets other code set the key but not read it back.
    /// </summary>
    public string Key { private get; set; } = "";

    public string UserId { private get; set; } = "";

    public bool IsVerbose { private get; set; }

    public bool HasUserConsent { get; set; }

    public IReadOnlyList<string> Networks { get; } = [LocalAdFormat.Network];

    /// <summary>
    /// Banners and cross-promotions share a class and differ only in the template they open.
    /// </summary>
    public IAdFormat Banner { get; } = new LocalBannerAds("Services/Banner");

    public IAdFormat Interstitial { get; } = new LocalFullScreenAds("interstitial", isRewarded: false);

    public IAdFormat Rewarded { get; } = new LocalFullScreenAds("rewarded", isRewarded: true);

    public IAdFormat CrossPromotion { get; } = new LocalBannerAds("Services/CrossPromotion");

    public void Initialize(IReadOnlyList<string> adUnits) =>
        Services.Respond(
            StartTime,
            () =>
            {
                // Set before the event, so handlers already see the service as initialized.
                IsInitialized = true;
                Initialized?.Invoke(Services.Region);
            }
        );
}
