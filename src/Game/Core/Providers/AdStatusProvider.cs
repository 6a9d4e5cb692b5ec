/*
 * Exposes four ad variables as static flags that callers poll, and passes on changes of one of
 * them, rewarded readiness, as a static event. Injection looks the variables up and attaches the
 * change handler; destruction detaches it. The event's subscribers belong to the class rather than
 * the instance, so the runtime reset clears them.
 */
namespace Game;

/// <summary>Reports whether ads are ready or playing. Before the application is injected every flag reads false.</summary>
public sealed class AdStatusProvider : StatusProvider<AdStatusProvider>
{
    [Serialized]
    private VarField<boolCVK, bool> _isInterstitialPlaying = new();

    [Serialized]
    private VarField<boolCVK, bool> _isInterstitialReady = new();

    [Serialized]
    private VarField<boolCVK, bool> _isRewardedReady = new();

    [Serialized]
    private VarField<boolCVK, bool> _isRewardedPlaying = new();

    static AdStatusProvider() => Runtime.OnReset(() => onIsRewardedReadyChanged = null);

    /// <summary>Carries the old value, then the new one.</summary>
    public static event Action<bool, bool>? onIsRewardedReadyChanged;

    /// <summary>
    /// The pattern fails on a null provider as well as on a false value, so a read before injection
    /// yields false, and Injected logs an error for it.
    /// </summary>
    public static bool IsInterstitialPlaying => Injected is { _isInterstitialPlaying.Value: true };
    public static bool IsInterstitialReady => Injected is { _isInterstitialReady.Value: true };
    public static bool IsRewardedReady => Injected is { _isRewardedReady.Value: true };
    public static bool IsRewardedPlaying => Injected is { _isRewardedPlaying.Value: true };

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        // Comes before the lookup so that a repeated injection does not leave the handler attached
        // twice.
        Unsubscribe();
        _isInterstitialPlaying.Get(null);
        _isInterstitialReady.Get(null);
        _isRewardedPlaying.Get(null);
        _isRewardedReady.Get(null)?.onValueChangedOldValue += OnRewardedReadyChanged;
    }

    protected override void OnInstanceDestroyedInjected()
    {
        base.OnInstanceDestroyedInjected();
        Unsubscribe();
    }

    /// <summary>
    /// Variable may still be null on the first injection, before Get has run; the null check then
    /// makes this do nothing.
    /// </summary>
    private void Unsubscribe() => _isRewardedReady.Variable?.onValueChangedOldValue -= OnRewardedReadyChanged;

    private void OnRewardedReadyChanged(bool oldValue, bool newValue) =>
        onIsRewardedReadyChanged?.Invoke(oldValue, newValue);
}
