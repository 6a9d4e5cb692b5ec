/*
 * ShowRV stores the callback, registers for the three outcome signals and raises the request. A
 * reward signal only sets a flag; the hidden or the failed signal then leads to End, which
 * unregisters, reports the result and frees the proxy for the next video. The ready flag is bound
 * separately, when the initialization signal is raised.
 */
namespace Vantor;

/// <summary>Shows one rewarded video at a time, and reports whether its reward arrived before it closed.</summary>
public sealed class RewardedVideoProxy : NonPersistentSingleton<RewardedVideoProxy>
{
    /// <summary>Binds the ready flag.</summary>
    [Serialized]
    private EventSignalContainer InitializedSignal;

    [Serialized]
    private AdRequestSignalContainer RequestRVSignal;

    [Serialized]
    private AdEventSignalContainer RVFailedToDisplaySignal;

    [Serialized]
    private AdEventSignalContainer RVHiddenSignal;

    [Serialized]
    private AdEventSignalContainer RVReceivedRewardSignal;

    [Serialized]
    private BlackboardKey AdvertisementBlackboardKey;

    [Serialized]
    private boolCVK RewardedReadyCVK;

    /// <summary>
    /// Set by a reward and read when the video closes. ShowRV resets it, so a reward from an
    /// earlier video can't count for the next.
    /// </summary>
    private bool rvSucceed;
    private Action<bool>? onRvEndedAction;

    public IVariable<bool>? RewardedReadyVariable { get; private set; }
    public bool RvBeingShown { get; private set; }

    /// <summary>
    /// Also false while the initialization signal hasn't yet bound the variable.
    /// </summary>
    public bool IsRvAvailable() => RewardedReadyVariable is { Value: true };

    /// <summary>
    /// Calls back exactly once; immediately with false if it is busy, no ad is ready or there is no ad handler.
    /// </summary>
    public void ShowRV(Action<bool>? onRvEnded, string placement)
    {
        if (RvBeingShown || RewardedReadyVariable is { Value: false } || !RequestRVSignal.HasListeners)
        {
            onRvEnded?.Invoke(false);
            return;
        }
        (RvBeingShown, onRvEndedAction, rvSucceed) = (true, onRvEnded, false);
        // The fields are set and the handlers registered before the raise, because a listener may
        // report an outcome while Raise is still running.
        RVFailedToDisplaySignal.Register(OnFailed);
        RVHiddenSignal.Register(OnHidden);
        RVReceivedRewardSignal.Register(OnReward);
        RequestRVSignal.Raise(new AdRequestArgs { Placement = placement });
    }

    protected override void OnInitialize() => InitializedSignal.Register(BindReadyFlag);

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        InitializedSignal.Unregister(BindReadyFlag);
        Unsubscribe();
    }

    private void BindReadyFlag() => RewardedReadyVariable = RewardedReadyCVK.GetGlobal(AdvertisementBlackboardKey);

    private void OnReward(AdEventArgs args) => rvSucceed = true;

    private void OnHidden(AdEventArgs args) => End(rvSucceed);

    /// <summary>
    /// Reports false even if a reward had been recorded.
    /// </summary>
    private void OnFailed(AdEventArgs args) => End(false);

    private void End(bool succeeded)
    {
        // Unregistering first keeps a signal raised during the callback from ending the same video
        // twice. RvBeingShown stays true until the callback returns, so a ShowRV call made inside
        // it gets false at once; the finally block frees the proxy even if the callback throws.
        Unsubscribe();
        try
        {
            onRvEndedAction?.Invoke(succeeded);
        }
        finally
        {
            (RvBeingShown, onRvEndedAction) = (false, null);
        }
    }

    private void Unsubscribe()
    {
        RVFailedToDisplaySignal.Unregister(OnFailed);
        RVHiddenSignal.Unregister(OnHidden);
        RVReceivedRewardSignal.Unregister(OnReward);
    }
}
