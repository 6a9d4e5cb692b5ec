/*
 * Lets code listen for ad events without a reference to the channels. On initialization the
 * singleton registers one forwarding handler per channel, and a raise then passes its arguments to
 * the matching static event. Destroying the instance detaches the handlers, while the static
 * events keep their subscribers until the runtime reset clears them.
 */
namespace Game;

/// <summary>Relays four ad channels as static events.</summary>
public sealed class AdEventProvider : PersistentSingleton<AdEventProvider>
{
    [Serialized]
    private AdEventSignalContainer _interstitialHidden;

    [Serialized]
    private AdEventSignalContainer _interstitialDisplayed;

    [Serialized]
    private AdEventSignalContainer _rewardedHidden;

    [Serialized]
    private AdEventSignalContainer _rewardedDisplayed;

    /// <summary>
    /// Holds each handler beside its channel, because unregistering needs the very delegate that
    /// was registered; a lambda written out again would be another one.
    /// </summary>
    private (AdEventSignalContainer Channel, Action<AdEventArgs> Handler)[] _relays = [];

    static AdEventProvider() =>
        Runtime.OnReset(() =>
            onInterstitialHidden = onInterstitialDisplayed = onRewardedHidden = onRewardedDisplayed = null
        );

    public static event Action<AdEventArgs>? onInterstitialHidden;
    public static event Action<AdEventArgs>? onInterstitialDisplayed;
    public static event Action<AdEventArgs>? onRewardedHidden;
    public static event Action<AdEventArgs>? onRewardedDisplayed;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Each lambda reads its event only when the channel is raised, so subscribers that arrive
        // after initialization are called too.
        _relays =
        [
            (_interstitialHidden, args => onInterstitialHidden?.Invoke(args)),
            (_interstitialDisplayed, args => onInterstitialDisplayed?.Invoke(args)),
            (_rewardedHidden, args => onRewardedHidden?.Invoke(args)),
            (_rewardedDisplayed, args => onRewardedDisplayed?.Invoke(args)),
        ];
        foreach (var (channel, handler) in _relays)
            channel.Register(handler);
    }

    protected override void OnInstanceDestroyed()
    {
        base.OnInstanceDestroyed();
        foreach (var (channel, handler) in _relays)
            channel.Unregister(handler);
    }
}
