namespace Engine;

/// <summary>
/// The platform services that a phone has and a desktop lacks: ads, consent, analytics and so on. Each defaults to a
/// local stand-in that responds like the real service and sends nothing; a platform with a real one assigns it here.
/// Responses are always asynchronous.
/// </summary>
public static class Services
{
    static Services()
    {
        Restore();
        Runtime.OnReset(Restore);
    }

    /// <summary>The consent requirement that the ad stand-in reports. It survives a reset.</summary>
    public static ConsentStatus Region { get; set; } = ConsentStatus.Applies;

    public static IAds Ads { get; set; }

    /// <summary>Consent to personalized ads and analytics.</summary>
    public static IConsent Consent { get; set; }

    /// <summary>Receives gameplay events.</summary>
    public static IAnalytics Analytics { get; set; }

    /// <summary>A second analytics provider.</summary>
    public static IAnalytics SecondAnalytics { get; set; }

    /// <summary>The publisher's own service. It needs no initialization.</summary>
    public static IEventService Publisher { get; set; }

    /// <summary>The service that monitors the game's health.</summary>
    public static IEventService Backend { get; set; }

    public static IEventService SocialNetwork { get; set; }

    /// <summary>Attributes the install to an advertisement.</summary>
    public static IAttribution Attribution { get; set; }

    public static IStoreReview Review { get; set; }

    public static IHaptics Haptics { get; set; }

    /// <summary>Values that the publisher can change after release.</summary>
    public static IRemoteValues RemoteValues { get; set; }

    public static INetwork Network { get; set; }

    /// <summary>Invokes a callback after a delay in real time.</summary>
    internal static void Respond(float seconds, Action callback) => Tweens.Later(null, seconds, callback).Unscaled();

    [System.Diagnostics.CodeAnalysis.MemberNotNull(
        nameof(Ads),
        nameof(Consent),
        nameof(Analytics),
        nameof(SecondAnalytics),
        nameof(Publisher),
        nameof(Backend),
        nameof(SocialNetwork),
        nameof(Attribution),
        nameof(Review),
        nameof(Haptics),
        nameof(RemoteValues),
        nameof(Network)
    )]
    private static void Restore()
    {
        EventFile.Close();
        Ads = new LocalAds();
        Consent = new LocalConsent();
        Analytics = new LocalAnalytics("analytics");
        SecondAnalytics = new LocalAnalytics("second analytics");
        Publisher = new LocalEventService("publisher", isInitialized: true);
        Backend = new LocalEventService("backend");
        SocialNetwork = new LocalEventService("social network");
        Attribution = new LocalAttribution();
        Review = new LocalStoreReview();
        Haptics = new LocalHaptics();
        RemoteValues = new LocalRemoteValues();
        Network = new LocalNetwork();
    }
}
