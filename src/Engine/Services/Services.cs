namespace Engine;

/// <summary>
/// Everything that a phone has and a desktop lacks: ads, consent, analytics and their like. Each is a stand-in that
/// lives on this computer, answers as the real one would and sends nothing anywhere; a platform with the real one sets
/// it here. Answers never come inside the call that asks for them.
/// </summary>
public static class Services
{
    static Services()
    {
        Restore();
        Runtime.OnReset(Restore);
    }

    /// <summary>What the stand-in for ads reports about the need for consent. A reset keeps it.</summary>
    public static ConsentStatus Region { get; set; } = ConsentStatus.Applies;

    public static IAds Ads { get; set; }

    /// <summary>The question whether ads may be picked for the player and statistics kept.</summary>
    public static IConsent Consent { get; set; }

    /// <summary>Told of what happens in play.</summary>
    public static IAnalytics Analytics { get; set; }

    /// <summary>The second service of that kind.</summary>
    public static IAnalytics SecondAnalytics { get; set; }

    /// <summary>The publisher's own service. It runs from the start.</summary>
    public static IEventService Publisher { get; set; }

    /// <summary>The service that keeps an eye on the game's health.</summary>
    public static IEventService Backend { get; set; }

    public static IEventService SocialNetwork { get; set; }

    /// <summary>Learns which advertisement brought the player here.</summary>
    public static IAttribution Attribution { get; set; }

    public static IStoreReview Review { get; set; }

    public static IHaptics Haptics { get; set; }

    /// <summary>Values that the publisher can change after release.</summary>
    public static IRemoteValues RemoteValues { get; set; }

    public static INetwork Network { get; set; }

    /// <summary>Calls back a little later in real time.</summary>
    internal static void Respond(float seconds, Action answer) => Tweens.Later(null, seconds, answer).Unscaled();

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
