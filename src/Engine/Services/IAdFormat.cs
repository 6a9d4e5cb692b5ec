namespace Engine;

/// <summary>Ads of one format. Each event passes the ad unit first.</summary>
/// <remarks>Banners and cross-promotions stay until they are hidden; the other formats are full-screen and end on their
/// own.</remarks>
public interface IAdFormat
{
    event Action<string, AdInfo>? Loaded;

    event Action<string, AdError>? LoadFailed;

    event Action<string, AdInfo>? Clicked;

    event Action<string, AdInfo>? Displayed;

    event Action<string, AdInfo>? Hidden;

    event Action<string, AdError, AdInfo>? DisplayFailed;

    /// <summary>Raised while the ad is on screen, before it is hidden.</summary>
    event Action<string, AdReward, AdInfo>? RewardReceived;

    bool IsReady(string adUnit);

    /// <summary>Loads an ad; a banner is created hidden at the bottom of the screen.</summary>
    void Load(string adUnit);

    /// <summary>Discards a loaded ad, hiding it if it is showing.</summary>
    void Unload(string adUnit);

    void Show(string adUnit);

    /// <summary>Hides a banner or cross-promotion.</summary>
    void Hide(string adUnit);
}
