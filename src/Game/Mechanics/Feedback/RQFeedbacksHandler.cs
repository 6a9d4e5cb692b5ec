/*
 * Connects event channels to feedback sets when it starts. Ability channels go through PlayHit,
 * which plays a normal or heavy hit and then raises the haptic channel; the alarm, the shakes and
 * the electrocution play without that haptic signal. Arrows and energy punches are dropped while
 * their feedback is still playing. The end of the game mode stops all sets but the enormous shake.
 */
namespace Game;

/// <summary>Plays the level's shakes and flashes when abilities and hazards request them.</summary>
public sealed class RQFeedbacksHandler : ListeningApplicationBehaviour
{
    [Serialized]
    public FeedbackSet Alarm;

    [Serialized]
    public FeedbackSet HitHeavy;

    [Serialized]
    public FeedbackSet HitNormal;

    [Serialized]
    public FeedbackSet Electrocute;

    [Serialized]
    public FeedbackSet CameraShake;

    [Serialized]
    public FeedbackSet EnormousShake;

    /// <summary>Raised after the feedback of each hit.</summary>
    [Serialized]
    private EventSignalContainer _enemyHurtHapticEvent;

    [Serialized]
    private EventSignalContainer _freezeAbilityFeedback;

    [Serialized]
    private EventSignalContainer _stabAbilityFeedback;

    [Serialized]
    private EventSignalContainer _punchAbilityFeedback;

    [Serialized]
    private EventSignalContainer _tentacleAbilityFeedback;

    [Serialized]
    private EventSignalContainer _katanaAbilityFeedback;

    [Serialized]
    private EventSignalContainer _spikeAbilityFeedback;

    [Serialized]
    private EventSignalContainer _grenadeAbilityFeedback;

    [Serialized]
    private EventSignalContainer _arrowAbilityFeedback;

    [Serialized]
    private EventSignalContainer _alarmFeedback;

    [Serialized]
    private EventSignalContainer _cameraShakeFeedback;

    [Serialized]
    private EventSignalContainer _electrocuteFeedback;

    [Serialized]
    private EventSignalContainer _energyPunchFeedback;

    protected override void OnStart()
    {
        base.OnStart();
        // These four abilities share the normal hit. Each request plays it, even if it is already
        // playing.
        foreach (
            var channel in new[]
            {
                _freezeAbilityFeedback,
                _stabAbilityFeedback,
                _tentacleAbilityFeedback,
                _katanaAbilityFeedback,
            }
        )
            Listen(channel, () => PlayHit(HitNormal));
        // The same wiring with the heavy hit, for punch, spike and grenade.
        foreach (var channel in new[] { _punchAbilityFeedback, _spikeAbilityFeedback, _grenadeAbilityFeedback })
            Listen(channel, () => PlayHit(HitHeavy));
        Listen(_arrowAbilityFeedback, OnArrowHit);
        Listen(_alarmFeedback, Alarm.Play);
        Listen(_cameraShakeFeedback, CameraShake.Play);
        Listen(_electrocuteFeedback, OnElectrocute);
        Listen(_energyPunchFeedback, OnEnergyPunch);
        // Subscribed to directly rather than through Listen, so OnValidDestroy has to remove it.
        // Otherwise the event would go on calling a destroyed handler.
        GameModeEventProvider.onGameModeEnded += OnLevelEnded;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        GameModeEventProvider.onGameModeEnded -= OnLevelEnded;
    }

    /// <summary>
    /// The one place that raises the hurt haptic, so a new kind of hit should come through here to
    /// be felt as well as seen.
    /// </summary>
    private void PlayHit(FeedbackSet feedback)
    {
        feedback.Play();
        _enemyHurtHapticEvent.Raise();
    }

    /// <summary>
    /// Skips the haptic too while a normal hit is playing, whichever ability caused it. Of several
    /// arrows landing close together, only the first is felt until the feedback ends.
    /// </summary>
    private void OnArrowHit()
    {
        if (!HitNormal.IsPlaying)
            PlayHit(HitNormal);
    }

    private void OnElectrocute()
    {
        Electrocute.Play();
        Log.Info("electrocute feedback", this);
    }

    /// <summary>
    /// A punch during the shake neither restarts nor prolongs it.
    /// </summary>
    private void OnEnergyPunch()
    {
        if (!EnormousShake.IsPlaying)
            EnormousShake.Play();
    }

    /// <summary>The enormous shake keeps playing, because its cause may be what ended the level.</summary>
    private void OnLevelEnded()
    {
        // A newly added feedback set has to be listed here if it should stop with the level.
        foreach (var feedback in new[] { Alarm, HitHeavy, HitNormal, Electrocute, CameraShake })
            feedback.Stop();
    }
}
