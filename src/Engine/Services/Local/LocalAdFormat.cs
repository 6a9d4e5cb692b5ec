/*
 * Tracks which ad units are loading and which are ready, and raises the events for the simulated
 * formats. Load puts a unit in _loading and schedules EndLoad, which moves it to _ready or reports
 * a failure. Subclasses implement Show and report what happens through the Raise methods.
 */
namespace Engine;

/// <summary>The base of the ad stand-ins: simulates loading, which takes a moment and needs a network.</summary>
internal abstract class LocalAdFormat : IAdFormat
{
    public const string Network = "This computer";

    private const float LoadTime = 0.5f;
    private readonly HashSet<string> _loading = [];
    private readonly HashSet<string> _ready = [];

    public event Action<string, AdInfo>? Loaded;

    public event Action<string, AdError>? LoadFailed;

    public event Action<string, AdInfo>? Clicked;

    public event Action<string, AdInfo>? Displayed;

    public event Action<string, AdInfo>? Hidden;

    public event Action<string, AdError, AdInfo>? DisplayFailed;

    public event Action<string, AdReward, AdInfo>? RewardReceived;

    protected static AdInfo Info => new(Network);

    public bool IsReady(string adUnit) => _ready.Contains(adUnit);

    public void Load(string adUnit)
    {
        // Add returns false for a unit that is already loading, so repeated calls lead to one
        // result. For a ready unit nothing happens and no event is raised.
        if (!IsReady(adUnit) && _loading.Add(adUnit))
            Services.Respond(LoadTime, () => EndLoad(adUnit));
    }

    public virtual void Unload(string adUnit)
    {
        // A pending load then ends without an event, because EndLoad no longer finds the unit,
        // unless it is loaded again in the meantime.
        _loading.Remove(adUnit);
        _ready.Remove(adUnit);
    }

    public abstract void Show(string adUnit);

    public virtual void Hide(string adUnit) { }

    protected void RaiseClicked(string adUnit) => Clicked?.Invoke(adUnit, Info);

    protected void RaiseDisplayed(string adUnit) => Displayed?.Invoke(adUnit, Info);

    protected void RaiseHidden(string adUnit) => Hidden?.Invoke(adUnit, Info);

    protected void RaiseReward(string adUnit) => RewardReceived?.Invoke(adUnit, new AdReward("reward", 1), Info);

    protected void RaiseFailed(string adUnit, AdErrorCode code, string text) =>
        DisplayFailed?.Invoke(adUnit, new AdError(code, text), Info);

    private void EndLoad(string adUnit)
    {
        // Removed before any event is raised, so a LoadFailed handler can call Load again.
        if (!_loading.Remove(adUnit))
            return;
        // Checked when the load ends, not when it begins: a Load right after LocalAds.Initialize
        // succeeds, since that takes 0.3 and the load 0.5.
        if (!Services.Ads.IsInitialized)
            LoadFailed?.Invoke(adUnit, new AdError(AdErrorCode.NotInitialized, "Ads are not initialized"));
        else if (!Services.Network.IsReachable)
            LoadFailed?.Invoke(adUnit, new AdError(AdErrorCode.NoConnection, "There is no connection"));
        else if (_ready.Add(adUnit))
            Loaded?.Invoke(adUnit, Info);
    }
}
