namespace Engine;

/// <summary>
/// Loads and shows ads from several networks. Configure it before initializing; nothing loads until then.
/// </summary>
public interface IAds
{
    /// <summary>Raised when initialization completes, with whether the player's region requires consent.</summary>
    event Action<ConsentStatus>? Initialized;

    bool IsInitialized { get; }

    /// <summary>Issued by the service; never written to the log.</summary>
    string Key { set; }

    string UserId { set; }

    bool IsVerbose { set; }

    /// <summary>Whether ads may be personalized.</summary>
    bool HasUserConsent { get; set; }

    /// <summary>The names of the ad networks.</summary>
    IReadOnlyList<string> Networks { get; }

    IAdFormat Banner { get; }

    IAdFormat Interstitial { get; }

    IAdFormat Rewarded { get; }

    IAdFormat CrossPromotion { get; }

    void Initialize(IReadOnlyList<string> adUnits);
}
