/*
 * Adds the reward callback to the shared full-screen ad handling. It leaves CheckShouldShow at its
 * default, so requests are accepted without a condition.
 */
namespace Game;

/// <summary>Shows a rewarded video for every request and reports its reward.</summary>
public class BaseTamskRewardedVideoAdHandler : BaseTamskVideoAdHandler
{
    [Serialized]
    private AdEventSignalContainer _receivedReward;

    public AdEventSignalContainer ReceivedReward => _receivedReward;

    protected override IAdFormat Format => Services.Ads.Rewarded;

    protected override void RegisterQuellnetCallbacks()
    {
        base.RegisterQuellnetCallbacks();
        Format.RewardReceived += OnReceiveReward;
    }

    protected override void UnregisterQuellnetCallbacks()
    {
        base.UnregisterQuellnetCallbacks();
        // Has to match the subscription above, or rewards would still be raised after exit.
        Format.RewardReceived -= OnReceiveReward;
    }

    protected virtual void OnReceiveReward(string adUnit, AdReward reward, AdInfo info)
    {
        AdLog.Info($"On Receive Reward - Ad Unit = {adUnit} Reward = {reward.Label} - Amount = {reward.Amount}");
        // The event carries the unit, network, placement and tag; the reward's label and amount go
        // to the log alone.
        _receivedReward.Raise(EventArgs(adUnit, info));
    }
}
