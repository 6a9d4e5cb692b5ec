/*
 * Subscribes to the swallow event on entering and answers each one with a clip and an optional
 * feedback event.
 */
namespace Game;

/// <summary>Plays a sound for each swallowed character.</summary>
public sealed class RQVacuumCleanerMechanicAudioEffects : MonoStateComponent
{
    [Serialized]
    private OrdynEventField<IMainBehaviour> _onVacuumSomething = new();

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _vacuumSomethingClip;

    /// <summary>Raised with the sound.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_onVacuumSomething, (s, _, _) => s.Play());
    }

    private void Play()
    {
        // One-shots overlap, so victims swallowed in quick succession do not cut off each other's
        // sound.
        _audioSource.PlayOneShot(_vacuumSomethingClip);
        _feedbackEvent?.Raise();
    }
}
