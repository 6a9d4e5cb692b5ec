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

/// <summary>Ads of one kind. Each callback names the ad unit first.</summary>
/// <remarks>Banners and cross-promotions stay until they are hidden; the others fill the screen and end by themselves.</remarks>
public interface IAdFormat
{
    event Action<string, AdInfo>? Loaded;

    event Action<string, AdError>? LoadFailed;

    event Action<string, AdInfo>? Clicked;

    event Action<string, AdInfo>? Displayed;

    event Action<string, AdInfo>? Hidden;

    event Action<string, AdError, AdInfo>? DisplayFailed;

    /// <summary>While the ad is on the screen, before it is hidden.</summary>
    event Action<string, AdReward, AdInfo>? RewardReceived;

    bool IsReady(string adUnit);

    /// <summary>Fetches an ad; a banner is made, hidden, at the bottom of the screen.</summary>
    void Load(string adUnit);

    /// <summary>Forgets a loaded ad; one that shows goes away.</summary>
    void Unload(string adUnit);

    void Show(string adUnit);

    /// <summary>For ads that stay.</summary>
    void Hide(string adUnit);
}

/// <summary>Where an ad came from.</summary>
public readonly record struct AdInfo(string Network);

public readonly record struct AdReward(string Label, int Amount);

/// <summary>Why an ad was not loaded or shown.</summary>
public readonly record struct AdError(AdErrorCode Code, string Text)
{
    public override string ToString() => Text;
}

public enum AdErrorCode
{
    None,
    NotInitialized,
    NoConnection,
    NotLoaded,
    OtherOnScreen,
    Broken,
}
