/*
 * Forwards each property to a variable passed to Configure, so that an edit in the console changes
 * the live ad tuning.
 */
namespace Game;

/// <summary>The ad tuning as options of the debug console.</summary>
[DisplayName("Ad tuning")]
public sealed class TamskAdRemoteConfigData
{
    private IVariable<float> _adFreeDuration;
    private IVariable<float> _rewardVideoInterstitialTimer;
    private IVariable<float> _firstLaunchAdFreeDuration;
    private IVariable<int> _minLevelIndex;
    private IVariable<bool> _bannersEnabled;

    /// <summary>
    /// The console names differ from the variable names; this one edits _adFreeDuration.
    /// </summary>
    public float MinInterstitialInterval
    {
        get => _adFreeDuration.Value;
        set => _adFreeDuration.Value = value;
    }

    public float RVInterstitialTimer
    {
        get => _rewardVideoInterstitialTimer.Value;
        set => _rewardVideoInterstitialTimer.Value = value;
    }

    /// <summary>
    /// Edits the wait after the first launch, not the gap between two interstitials.
    /// </summary>
    public float InterstitialStartTimer
    {
        get => _firstLaunchAdFreeDuration.Value;
        set => _firstLaunchAdFreeDuration.Value = value;
    }

    public int InterstitialStartLevel
    {
        get => _minLevelIndex.Value;
        set => _minLevelIndex.Value = value;
    }

    /// <summary>
    /// Inverted in both directions, because the variable stores whether banners are enabled:
    /// setting true here stores false.
    /// </summary>
    public bool BannersDisabled
    {
        get => !_bannersEnabled.Value;
        set => _bannersEnabled.Value = !value;
    }

    /// <summary>
    /// Must run before a property is used, since the fields are null until then. The first three
    /// parameters share a type, so swapping two of them still compiles but makes the options edit
    /// the wrong timers.
    /// </summary>
    public void Configure(
        IVariable<float> adFreeDuration,
        IVariable<float> rewardVideoInterstitialTimer,
        IVariable<float> firstLaunchAdFreeDuration,
        IVariable<int> minLevelIndex,
        IVariable<bool> bannersEnabled
    )
    {
        _adFreeDuration = adFreeDuration;
        _rewardVideoInterstitialTimer = rewardVideoInterstitialTimer;
        _firstLaunchAdFreeDuration = firstLaunchAdFreeDuration;
        _minLevelIndex = minLevelIndex;
        _bannersEnabled = bannersEnabled;
    }
}
