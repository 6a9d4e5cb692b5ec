/*
 * Takes part in the delegation that precedes a level's start and withholds its consent while an
 * interstitial plays. The begin call answers at once when none is playing; otherwise it subscribes
 * to the hidden and failed events, and whichever comes first releases the start. Destruction
 * removes the subscriptions and the registration.
 */
namespace Game;

/// <summary>Delays a level's start while an interstitial is on screen.</summary>
public sealed class GameModeStartBlockerWhenDisplayingAd : DirezizApplicationBehaviour, IEventDelegator
{
    [Serialized]
    private EventDelegationContainer _gameModeStartDelegation;

    /// <summary>An ad that fails never raises its hidden event, so this channel also unblocks the start.</summary>
    [Serialized]
    private AdEventSignalContainer _interstitialFailedToDisplay;

    public void OnDelegationBegin()
    {
        var isPlaying = AdStatusProvider.IsInterstitialPlaying;
        // Clears subscriptions from an earlier begin, so a repeated call does not register twice.
        Unsubscribe();
        if (isPlaying)
        {
            AdEventProvider.onInterstitialHidden += OnInterstitialHidden;
            _interstitialFailedToDisplay.Register(OnInterstitialHidden);
        }
        // The logged value is true when the start may go ahead.
        VDebug.Log("BLOCKER = " + !isPlaying);
        _gameModeStartDelegation.UpdateDelegation(this, !isPlaying);
    }

    public void OnDelegationCompleted() { }

    public void OnDelegationCancelled() { }

    public void SimulateInterstitialHidden() => OnInterstitialHidden(default);

    protected override void OnStart()
    {
        base.OnStart();
        _gameModeStartDelegation.Register(this);
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unsubscribe();
        _gameModeStartDelegation.Unregister(this);
    }

    private void OnInterstitialHidden(AdEventArgs args)
    {
        Unsubscribe();
        // The ad may end after the delegation has finished or been cancelled, as cancelling keeps
        // the subscriptions; the answer is then dropped.
        if (_gameModeStartDelegation.IsDelegating)
            _gameModeStartDelegation.UpdateDelegation(this, true);
    }

    private void Unsubscribe()
    {
        AdEventProvider.onInterstitialHidden -= OnInterstitialHidden;
        _interstitialFailedToDisplay.Unregister(OnInterstitialHidden);
    }
}
