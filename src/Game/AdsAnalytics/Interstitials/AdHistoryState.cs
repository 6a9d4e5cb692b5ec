/*
 * Turns ad and level signals into counters on the blackboard for other components to read. Entry
 * fetches the variables before it subscribes, since the handlers write to them.
 */
namespace Game;

/// <summary>Keeps the counts that the interstitial rule and the attribution sender read.</summary>
public sealed class AdHistoryState : MonoStateComponent
{
    [Serialized]
    private VarField<boolCVK, bool> _hasSeenAdBefore = new();

    /// <summary>Interstitials and rewarded videos displayed so far.</summary>
    [Serialized]
    private VarField<intCVK, int> _adCount = new();

    /// <summary>Losses since the last win or interstitial.</summary>
    [Serialized]
    private VarField<intCVK, int> _failCount = new();

    [Serialized]
    private AdEventSignalContainer _interstitialDisplayed;

    [Serialized]
    private AdEventSignalContainer _rewardedDisplayed;

    [Serialized]
    private EventSignalContainer _won;

    [Serialized]
    private EventSignalContainer _lost;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _hasSeenAdBefore.Get(VariableBlackboard);
        _adCount.Get(VariableBlackboard);
        _failCount.Get(VariableBlackboard);
        this.Subscribe(_interstitialDisplayed, (s, _) => s.OnInterstitialDisplayed());
        // A rewarded video counts as an ad but leaves the losses and the seen flag alone. Two
        // losses and a rewarded video give 2 losses and 1 ad; an interstitial then gives 0 and 2.
        this.Subscribe(_rewardedDisplayed, (s, _) => s._adCount.Value++);
        this.Subscribe(_won, s => s._failCount.Value = 0);
        this.Subscribe(_lost, s => s._failCount.Value++);
    }

    private void OnInterstitialDisplayed()
    {
        _hasSeenAdBefore.Value = true;
        // Reset before the ad count rises, so a listener on that count sees the losses already
        // cleared.
        _failCount.Value = 0;
        _adCount.Value++;
    }
}
