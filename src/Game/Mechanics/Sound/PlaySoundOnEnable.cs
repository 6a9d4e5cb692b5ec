/*
 * Each enabling, unless switched off, starts a routine that waits for the delay and lets the sound
 * manager pick a clip; without a manager or clips, nothing plays.
 */
using System.Collections;

namespace Game;

/// <summary>Plays a random clip whenever it is enabled.</summary>
public sealed class PlaySoundOnEnable : Component
{
    private const float Volume = 0.5f;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _delay;

    [Serialized]
    private AudioClip[] _audioClips = [];

    [Serialized]
    private bool DontPlayOnEnable;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (!DontPlayOnEnable)
            StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        yield return Yielders.Get(_delay);
        SoundManager.i?.PlayAny(_audioClips, Volume);
    }
}
