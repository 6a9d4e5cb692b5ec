namespace Game;

/// <summary>Raises the ad request channels for code that holds no reference to them.</summary>
public sealed class AdRequestProvider : PersistentSingleton<AdRequestProvider>
{
    [Serialized]
    private AdRequestSignalContainer _tryShowBanner;

    [Serialized]
    private AdRequestSignalContainer _tryHideBanner;

    [Serialized]
    private AdRequestSignalContainer _tryShowInter;

    [Serialized]
    private AdRequestSignalContainer _tryShowRewarded;

    public static void TryShowBanner(AdRequestArgs args) => instance?._tryShowBanner.Raise(args);

    public static void TryHideBanner(AdRequestArgs args) => instance?._tryHideBanner.Raise(args);

    public static void TryShowInter(AdRequestArgs args) => instance?._tryShowInter.Raise(args);

    public static void TryShowRewarded(AdRequestArgs args) => instance?._tryShowRewarded.Raise(args);

    /// <summary>The callback is not called; use <see cref="RewardedVideoProxy"/> to learn the result.</summary>
    public static void TryShowRewarded(string placement, Action? onAfterRewarded) =>
        TryShowRewarded(new AdRequestArgs { Placement = placement });
}
