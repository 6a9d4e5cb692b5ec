namespace Engine;

/// <summary>Loads and shows ads of many networks. Set it up before initializing; nothing loads earlier.</summary>
public interface IAds
{
    /// <summary>Raised once it is ready, with what its region says about asking for consent.</summary>
    event Action<ConsentStatus>? Initialized;

    bool IsInitialized { get; }

    /// <summary>Issued by the service; never written to the log.</summary>
    string Key { set; }

    string UserId { set; }

    bool IsVerbose { set; }

    /// <summary>Whether ads may be picked for this player.</summary>
    bool HasUserConsent { get; set; }

    /// <summary>The networks that ads come from, by name.</summary>
    IReadOnlyList<string> Networks { get; }

    IAdFormat Banner { get; }

    IAdFormat Interstitial { get; }

    IAdFormat Rewarded { get; }

    IAdFormat CrossPromotion { get; }

    void Initialize(IReadOnlyList<string> adUnits);
}
