/*
 * Combines an enabled flag, a level threshold, the last outcome and three timers into two
 * blackboard flags: interstitials are allowed, and one is due now. OnActorEnter binds the
 * variables, sets the starting state of the timers and subscribes. After that, a changed input or
 * a frame tick leads to EvaluateRule, which writes the flags. The timers count up to their
 * durations in Tick, and ad events set two of them back to zero. The class only decides and shows
 * no ad itself.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Decides whether interstitials are allowed at all, and whether one may be served now. Timers run in real seconds.</summary>
public sealed class InterstitialDefaultRuleState : MonoStateComponent
{
    /// <summary>Every other outcome counts as a loss.</summary>
    [Serialized]
    private GenericKey _winOutcome;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private GenericKey? _loseOutcome;

    [Serialized]
    private RelationVariableField<GenericKeyCVK, GenericKey> _currentOutcome = new();

    [Serialized]
    private RelationVariableField<boolCVK, bool> _interstitialEnabled = new();

    /// <summary>Output: an interstitial may be served now.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _shouldShowInterstitial = new();

    /// <summary>Output: interstitials are allowed at all.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _canShowInterstitial = new();

    [Serialized]
    private RelationVariableField<boolCVK, bool> _hasSeenAdBefore = new();

    /// <summary>Output: set when interstitials become allowed.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _isFirstAdInSession = new();

    [Serialized]
    private RelationVariableField<intCVK, int> _minimumLevel = new();

    [Serialized]
    private RelationVariableField<intCVK, int> _currentLevel = new();

    [Serialized]
    private RelationVariableField<floatCVK, float> _firstLaunchAdFreeDuration = new();

    [Serialized]
    private RelationVariableField<floatCVK, float> _firstLaunchAdFreeElapsed = new();

    /// <summary>Minimum time between two interstitials.</summary>
    [Serialized]
    private RelationVariableField<floatCVK, float> _adFreeDuration = new();

    [Serialized]
    private RelationVariableField<floatCVK, float> _adFreeElapsedTime = new();

    /// <summary>Ad-free time after a rewarded video.</summary>
    [Serialized]
    private RelationVariableField<floatCVK, float> _afterRVAdFreeDuration = new();

    [Serialized]
    private RelationVariableField<floatCVK, float> _afterRVAdFreeElapsed = new();

    /// <summary>Interstitials may follow lost levels.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _showOnFails = new();

    /// <summary>Losses needed before an interstitial may follow one.</summary>
    [Serialized]
    private RelationVariableField<intCVK, int> _failCountBeforeAdShown = new();

    /// <summary>Consecutive losses, as counted by <see cref="AdHistoryState"/>.</summary>
    [Serialized]
    private RelationVariableField<intCVK, int> _failCount = new();

    [Serialized]
    private AdEventSignalContainer _hiddenEvent;

    [Serialized]
    private AdEventSignalContainer _failedToDisplayEvent;

    [Serialized]
    private AdEventSignalContainer _rewardedHiddenEvent;

    [Serialized]
    private EventSignalContainer _gameModeEnded;

    /// <summary>
    /// Becomes true when a game mode ends and is not set back in this class. Until then no
    /// interstitial is due, whatever the timers say.
    /// </summary>
    private bool _hasFinishedALevel;

    /// <summary>
    /// The comparison includes equality, so a duration of 0 is over at once. With a duration of 60,
    /// an elapsed time of 59.9 is still ad-free and 60 is not.
    /// </summary>
    public bool FirstTimeResolved => _firstLaunchAdFreeElapsed.Value >= _firstLaunchAdFreeDuration.Value;

    public bool AfterRVAdFreeFinished => _afterRVAdFreeElapsed.Value >= _afterRVAdFreeDuration.Value;

    /// <summary>
    /// The enabled flag and the level threshold come first, and failing either clears both outputs.
    /// A level equal to the minimum passes: with a minimum of 5, level 4 is blocked and level 5
    /// goes on to the timer check.
    /// </summary>
    public void EvaluateRule()
    {
        if (!_interstitialEnabled.Value || _currentLevel.Value < _minimumLevel.Value)
        {
            _canShowInterstitial.Value = false;
            _shouldShowInterstitial.Value = false;
            return;
        }
        _canShowInterstitial.Value = FirstTimeResolved;
        if (FirstTimeResolved)
            _shouldShowInterstitial.Value = DecideShouldShow();
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = VariableBlackboard;
        // These six are bound without a subscription. All but _hasSeenAdBefore are written by this
        // class, so subscribing them would run the rule again on its own writes and on each timer
        // step.
        _shouldShowInterstitial.Get(blackboard);
        _hasSeenAdBefore.Get(blackboard);
        _isFirstAdInSession.Get(blackboard);
        _firstLaunchAdFreeElapsed.Get(blackboard);
        _adFreeElapsedTime.Get(blackboard);
        _afterRVAdFreeElapsed.Get(blackboard);
        EvaluateOnChange(_interstitialEnabled);
        EvaluateOnChange(_firstLaunchAdFreeDuration);
        EvaluateOnChange(_afterRVAdFreeDuration);
        EvaluateOnChange(_adFreeDuration);
        EvaluateOnChange(_currentOutcome);
        EvaluateOnChange(_currentLevel);
        EvaluateOnChange(_minimumLevel);
        EvaluateOnChange(_showOnFails);
        EvaluateOnChange(_failCountBeforeAdShown);
        EvaluateOnChange(_failCount);

        // A player who has seen an ad before gets no first-launch period: elapsed is set equal to
        // the duration, which makes FirstTimeResolved true. Both variables must be bound by now.
        if (_hasSeenAdBefore.Value)
            _firstLaunchAdFreeElapsed.Value = _firstLaunchAdFreeDuration.Value;
        // Starts this period as already over, so that it holds interstitials back only after a
        // rewarded video has been hidden.
        _afterRVAdFreeElapsed.Value = _afterRVAdFreeDuration.Value;

        // Subscribed before the EvaluateRule call below, so that a change made by that first
        // evaluation also reaches the handler.
        this.Subscribe(_canShowInterstitial.Get(blackboard), (s, canShow) => s.OnCanShowInterstitialChanged(canShow));
        this.Subscribe(_gameModeEnded, s => s._hasFinishedALevel = true);
        EvaluateRule();
        this.OnUpdate(s => s.Tick());
        this.Subscribe(_hiddenEvent, (s, _) => s._adFreeElapsedTime.Value = 0);
        this.Subscribe(_failedToDisplayEvent, (s, _) => s._adFreeElapsedTime.Value = 0);
        this.Subscribe(_rewardedHiddenEvent, (s, _) => s._afterRVAdFreeElapsed.Value = 0);
    }

    /// <summary>
    /// Stops adding once the duration is reached, so the value overshoots by less than one frame
    /// and then stays put. With a duration of 30, 29.99 plus a frame of 0.02 gives 30.01.
    /// </summary>
    private static void Advance(RelationVariableField<floatCVK, float> elapsed, float duration)
    {
        if (elapsed.Value < duration)
            elapsed.Value += Time.UnscaledDelta;
    }

    /// <summary>
    /// Binds the field and subscribes to it in one step, so a field passed here needs no Get call
    /// of its own.
    /// </summary>
    private void EvaluateOnChange<TKey, T>(RelationVariableField<TKey, T> field)
        where TKey : CustomVariableKey<T> => this.Subscribe(field.Get(VariableBlackboard), (s, _) => s.EvaluateRule());

    private void Tick()
    {
        // Must run even while interstitials are not allowed, because this period is what disallows them.
        if (!FirstTimeResolved)
        {
            Advance(_firstLaunchAdFreeElapsed, _firstLaunchAdFreeDuration.Value);
            // True only in the frame in which the period ends. If the evaluation then allows
            // interstitials, the check below lets the other two timers start in the same frame.
            if (FirstTimeResolved)
                EvaluateRule();
        }
        // The other two timers stand still while interstitials are not allowed, so time spent
        // below the minimum level does not shorten the wait.
        if (!_canShowInterstitial.Value)
            return;
        Advance(_adFreeElapsedTime, _adFreeDuration.Value);
        Advance(_afterRVAdFreeElapsed, _afterRVAdFreeDuration.Value);
        EvaluateRule();
    }

    /// <summary>
    /// A win passes the outcome test by itself, while another outcome needs _showOnFails and enough
    /// consecutive losses: with 3 needed, the second loss is refused and the third passes. The
    /// finished level and both waiting periods must hold as well.
    /// </summary>
    private bool DecideShouldShow()
    {
        var isOutcomeAllowed =
            _currentOutcome.Value == _winOutcome
            || (_showOnFails.Value && _failCount.Value >= _failCountBeforeAdShown.Value);
        return isOutcomeAllowed
            && _hasFinishedALevel
            && AfterRVAdFreeFinished
            && _adFreeElapsedTime.Value >= _adFreeDuration.Value;
    }

    private void OnCanShowInterstitialChanged(bool canShow)
    {
        VDebug.Log("Can Show Interstitial = " + canShow);
        if (!canShow)
            return;
        _isFirstAdInSession.Value = true;
        // Fills the timer for a player who has not seen an ad, so that the first interstitial need
        // not wait for the gap meant to separate two of them.
        if (!_hasSeenAdBefore.Value)
            _adFreeElapsedTime.Value = _adFreeDuration.Value;
    }
}
