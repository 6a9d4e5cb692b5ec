/*
 * Turns each ad signal into one AdEvent, made of a kind, an action and the signal's arguments, and
 * hands it to Report. Entering the actor binds the level index and then subscribes one hook to
 * each channel. By default a hook only builds its event and calls Report, which does nothing here.
 * A subclass therefore reacts either to single events, by overriding hooks, or to the whole
 * stream, by overriding Report.
 */
namespace Game;

/// <summary>
/// Subscribes to the eleven ad event channels. Subclasses override individual hooks, or <c>Report</c> for all of them.
/// </summary>
public abstract class AdEventState : MonoStateComponent
{
    [Serialized]
    private AdEventSignalContainer _interstitialAttempt;

    [Serialized]
    private AdEventSignalContainer _interstitialClicked;

    [Serialized]
    private AdEventSignalContainer _interstitialDisplayed;

    [Serialized]
    private AdEventSignalContainer _interstitialHidden;

    [Serialized]
    private AdEventSignalContainer _interstitialFailedToDisplay;

    [Serialized]
    private AdEventSignalContainer _rewardedAttempt;

    [Serialized]
    private AdEventSignalContainer _rewardedClicked;

    [Serialized]
    private AdEventSignalContainer _rewardedDisplayed;

    [Serialized]
    private AdEventSignalContainer _rewardedHidden;

    [Serialized]
    private AdEventSignalContainer _rewardedFailedToDisplay;

    [Serialized]
    private AdEventSignalContainer _rewardedReceivedReward;

    /// <summary>
    /// Zero-based, and bound to the blackboard in OnActorEnter, so LevelIndex and LevelNumber are
    /// meant to be read only after entry.
    /// </summary>
    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    [Serialized]
    protected string _adSdkName = "Tamsk-Quellnet";

    public int LevelIndex => _levelIndex.Value;

    /// <summary>
    /// The one-based form used in reports: index 0 is sent as level 1.
    /// </summary>
    protected int LevelNumber => LevelIndex + 1;

    /// <summary>
    /// An override must call this base method, or none of the hooks is connected.
    /// </summary>
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // Bound before the subscriptions, because a handler may read LevelNumber as soon as a
        // signal arrives.
        _levelIndex.Get(VariableBlackboard);
        // The state comes in as s, so the lambda captures nothing, and the virtual call reaches a
        // subclass's override.
        this.Subscribe(_interstitialAttempt, (s, args) => s.OnInterstitialAttempt(args));
        this.Subscribe(_interstitialClicked, (s, args) => s.OnInterstitialClicked(args));
        this.Subscribe(_interstitialDisplayed, (s, args) => s.OnInterstitialDisplayed(args));
        this.Subscribe(_interstitialHidden, (s, args) => s.OnInterstitialHidden(args));
        this.Subscribe(_interstitialFailedToDisplay, (s, args) => s.OnInterstitialFailedToDisplay(args));
        this.Subscribe(_rewardedAttempt, (s, args) => s.OnRewardedAttempt(args));
        this.Subscribe(_rewardedClicked, (s, args) => s.OnRewardedClicked(args));
        this.Subscribe(_rewardedDisplayed, (s, args) => s.OnRewardedDisplayed(args));
        this.Subscribe(_rewardedHidden, (s, args) => s.OnRewardedHidden(args));
        this.Subscribe(_rewardedFailedToDisplay, (s, args) => s.OnRewardedFailedToDisplay(args));
        this.Subscribe(_rewardedReceivedReward, (s, args) => s.OnRewardedReceivedReward(args));
    }

    /// <summary>
    /// An override that does not call this base version keeps the event from Report; the same holds
    /// for the other hooks.
    /// </summary>
    protected virtual void OnInterstitialAttempt(AdEventArgs args) =>
        Report(new(AdKind.Interstitial, AdAction.Attempt, args));

    protected virtual void OnInterstitialClicked(AdEventArgs args) =>
        Report(new(AdKind.Interstitial, AdAction.Clicked, args));

    protected virtual void OnInterstitialDisplayed(AdEventArgs args) =>
        Report(new(AdKind.Interstitial, AdAction.Displayed, args));

    protected virtual void OnInterstitialHidden(AdEventArgs args) =>
        Report(new(AdKind.Interstitial, AdAction.Hidden, args));

    protected virtual void OnInterstitialFailedToDisplay(AdEventArgs args) =>
        Report(new(AdKind.Interstitial, AdAction.FailedToDisplay, args));

    protected virtual void OnRewardedAttempt(AdEventArgs args) => Report(new(AdKind.Rewarded, AdAction.Attempt, args));

    protected virtual void OnRewardedClicked(AdEventArgs args) => Report(new(AdKind.Rewarded, AdAction.Clicked, args));

    protected virtual void OnRewardedDisplayed(AdEventArgs args) =>
        Report(new(AdKind.Rewarded, AdAction.Displayed, args));

    protected virtual void OnRewardedHidden(AdEventArgs args) => Report(new(AdKind.Rewarded, AdAction.Hidden, args));

    protected virtual void OnRewardedFailedToDisplay(AdEventArgs args) =>
        Report(new(AdKind.Rewarded, AdAction.FailedToDisplay, args));

    protected virtual void OnRewardedReceivedReward(AdEventArgs args) =>
        Report(new(AdKind.Rewarded, AdAction.ReceivedReward, args));

    /// <summary>
    /// Empty rather than abstract, so that a subclass may override hooks alone.
    /// </summary>
    protected virtual void Report(AdEvent ad) { }

    /// <summary>
    /// Writes only to the log. Subclasses call it after their own filters, so a skipped event
    /// leaves no line.
    /// </summary>
    protected void LogSending(string service, AdEvent ad) =>
        Log.Info(
            $"{service} - Sending Ad Event - {ad.ActionWord} - {ad.KindWord} - {_adSdkName} - {ad.Args.Placement}"
        );
}
