namespace Vantor;

/// <summary>Plays a random sound at each footstep event of the locomotion, louder the faster it is.</summary>
public sealed class FootstepEffectBehaviour : Component
{
    private const float SilentSpeed = 0.5f;
    private const float FullVolumeSpeed = 7;

    [Serialized]
    private ClipsterLayerPlayerState _layerPlayer;

    [Serialized]
    private List<AudioClip> _footstepClips = [];

    [Serialized]
    private AudioSource _footstepAudioSource;

    /// <summary>Seconds between two sounds, since every clip of a mixer raises its own events.</summary>
    [Serialized]
    private float _leastFootstepTime = 0.1f;

    /// <summary>The name of the right foot's animation event.</summary>
    [Serialized]
    private string _footstepR = "FootstepR";

    /// <summary>The name of the left foot's animation event.</summary>
    [Serialized]
    private string _footstepL = "FootstepL";

    /// <summary>The first linear mixer that raised a footstep.</summary>
    private LinearMixerState? _mixerState;
    private double _lastFootstepTime = double.NegativeInfinity;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _layerPlayer.onClipsterEvent += OnClipsterEvent;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _layerPlayer.onClipsterEvent -= OnClipsterEvent;
    }

    public void OnClipsterEvent(string eventName)
    {
        if (eventName != _footstepR && eventName != _footstepL)
            return;
        _mixerState ??= _layerPlayer.CurrentPrimeState as LinearMixerState;
        if (_mixerState is not { Parameter: > SilentSpeed } || Time.Now - _lastFootstepTime < _leastFootstepTime)
            return;
        _lastFootstepTime = Time.Now;
        if (_footstepClips.Count > 0)
            _footstepAudioSource.PlayOneShot(
                _footstepClips.GetRandom(),
                Math.Min(_mixerState.Parameter / FullVolumeSpeed, 1)
            );
    }
}
