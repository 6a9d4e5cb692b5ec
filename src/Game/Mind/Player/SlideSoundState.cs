namespace Game;

/// <summary>Lets one hear the mind slide on.</summary>
public sealed class SlideSoundState : MovementState
{
    [Serialized]
    private AudioSource _audioSource;

    /// <summary>One of them is heard each time.</summary>
    [Serialized]
    private List<AudioClip> _clips = [];

    [Serialized]
    private float _volume = 0.3f;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _interval = 0.3f;

    /// <summary>Metres a second; who creeps is silent.</summary>
    [Serialized]
    private float _slowest = 1;

    private float _wait;

    protected override void Step()
    {
        _wait -= Time.Delta;
        if (_wait > 0 || !MovementData.IsGrounded || MovementData.VelocityOutput.Length() < _slowest)
            return;
        _wait = _interval;
        _audioSource.PlayOneShot(_clips.GetRandom(), _volume);
    }
}
