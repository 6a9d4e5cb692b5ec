namespace Game;

/// <summary>Fills the five variables that tune the ads, then lets its container load the other remote values.</summary>
public abstract class BaseTamskRemoteConfigState : MonoStateComponent
{
    /// <summary>Seconds without interstitials after the first launch.</summary>
    [Serialized]
    protected VarField<floatCVK, float> _firstLaunchAdFreeDuration = new();

    /// <summary>Seconds without interstitials after a rewarded video.</summary>
    [Serialized]
    protected VarField<floatCVK, float> _rewardVideoInterstitialTimer = new();

    /// <summary>Minimum seconds between two interstitials.</summary>
    [Serialized]
    protected VarField<floatCVK, float> _adFreeDuration = new();

    /// <summary>First level that may show an interstitial.</summary>
    [Serialized]
    protected VarField<intCVK, int> _minLevelIndex = new();

    [Serialized]
    protected VarField<boolCVK, bool> _bannersEnabled = new();

    [Serialized]
    protected TamskRemoteDataContainerMono _remoteDataContainer;

    private readonly TamskAdRemoteConfigData _options = new();

    protected virtual void InitializeRemoteData()
    {
        Log.Info("Initializing Tamsk Remote Data...");
        _options.Configure(
            _adFreeDuration.Get(VariableBlackboard)!,
            _rewardVideoInterstitialTimer.Get(VariableBlackboard)!,
            _firstLaunchAdFreeDuration.Get(VariableBlackboard)!,
            _minLevelIndex.Get(VariableBlackboard)!,
            _bannersEnabled.Get(VariableBlackboard)!
        );
        OnReceivedVariables();
        DebugConsole.AddOptionContainer(_options);
        _remoteDataContainer.LoadRemoteData();
        this.Subscribe(_bannersEnabled, (s, value) => s.OnBannersEnabledChanged(value));
        this.Subscribe(_minLevelIndex, (s, value) => s.OnMinLevelIndexChanged(value));
        this.Subscribe(_firstLaunchAdFreeDuration, (s, value) => s.OnFirstLaunchAdFreeDurationChanged(value));
        this.Subscribe(_rewardVideoInterstitialTimer, (s, value) => s.OnRewardVideoInterstitialTimer(value));
        this.Subscribe(_adFreeDuration, (s, value) => s.OnAdFreeDurationChanged(value));
    }

    protected virtual void OnBannersEnabledChanged(bool value) { }

    protected virtual void OnMinLevelIndexChanged(int value) { }

    protected virtual void OnFirstLaunchAdFreeDurationChanged(float value) { }

    protected virtual void OnRewardVideoInterstitialTimer(float value) { }

    protected virtual void OnAdFreeDurationChanged(float value) { }

    protected virtual void OnReceivedVariables() { }
}

/// <summary>The variant for the publisher's kit, which changes no variable.</summary>
public sealed class TamskKitRemoteConfigState : BaseTamskRemoteConfigState;
