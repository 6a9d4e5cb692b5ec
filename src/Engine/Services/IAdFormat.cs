namespace Engine;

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
