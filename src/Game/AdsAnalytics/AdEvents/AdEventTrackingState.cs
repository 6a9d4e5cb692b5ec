/*
 * Adds one to a blackboard counter for each matching signal and ignores the signal's arguments.
 * Both counters are bound before the subscriptions, since the handlers write through them.
 * Displays and rewards arrive on separate signals, so the counts can differ.
 */
namespace Game;

/// <summary>Counts the rewarded videos displayed and the rewards received.</summary>
public sealed class AdEventTrackingState : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _rewardedDisplayedCount = new();

    [Serialized]
    private VarField<intCVK, int> _rewardReceivedCount = new();

    [Serialized]
    private AdEventSignalContainer _rewardedDisplayed;

    [Serialized]
    private AdEventSignalContainer _rewardReceived;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _rewardedDisplayedCount.Get(VariableBlackboard);
        _rewardReceivedCount.Get(VariableBlackboard);
        this.Subscribe(_rewardedDisplayed, (s, _) => s._rewardedDisplayedCount.Value++);
        this.Subscribe(_rewardReceived, (s, _) => s._rewardReceivedCount.Value++);
    }
}
