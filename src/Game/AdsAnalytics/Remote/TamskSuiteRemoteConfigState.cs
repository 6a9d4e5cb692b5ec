/*
 * Runs the base initialization on entry, which resolves the five ad variables, calls back into
 * OnReceivedVariables to overwrite them, and then loads the container. Each read passes the
 * variable's current value as the fallback, so the variables must be resolved first. Read also
 * records the names it asks for, which lets the entry step warn about remote names that nothing
 * uses.
 */
namespace Game;

/// <summary>Reads the ad tuning from five fixed remote names. Enter it after the ad service has initialized.</summary>
public sealed class TamskSuiteRemoteConfigState : BaseTamskRemoteConfigState
{
    private readonly DirectQuellnetRemoteDataProvider _provider = new();
    private readonly HashSet<string> _readNames = [];

    public bool RemoteConfigHasVariable(string variableName) =>
        !string.IsNullOrEmpty(Services.RemoteValues.GetText(variableName));

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        Log.Info("Custom Remote Config state properly initializing...");
        InitializeRemoteData();
        // Has to follow the initialization, which fills _readNames; earlier, the five ad names
        // would be reported as unknown.
        foreach (var name in Services.RemoteValues.Names)
            if (!_readNames.Contains(name) && !_remoteDataContainer.Loads(name))
                Log.Warning($"The remote value {name} is unknown and is ignored");
    }

    protected override void OnReceivedVariables()
    {
        Log.Info("DEFAULT REMOTE DATA LOADED");
        // The remote name says disabled and the variable says enabled, so both the fallback and
        // the result are inverted. With banners on and no remote value, the fallback false comes
        // back and is stored as true.
        _bannersEnabled.Value = !Read("bannersDisabled", !_bannersEnabled.Value);
        _adFreeDuration.Value = Read("interstitialTimer", _adFreeDuration.Value);
        _minLevelIndex.Value = Read("interstitialStartLevel", _minLevelIndex.Value);
        _rewardVideoInterstitialTimer.Value = Read("rvInterstitialTimer", _rewardVideoInterstitialTimer.Value);
        _firstLaunchAdFreeDuration.Value = Read("interstitialStartTimer", _firstLaunchAdFreeDuration.Value);
    }

    private T Read<T>(string name, T current)
    {
        _readNames.Add(name);
        return _provider.GetRemoteData(name, current);
    }
}
