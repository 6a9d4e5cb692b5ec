namespace Game;

/// <summary>Lets one hear the mind slide on.</summary>
public sealed class SlideSoundState : TickingState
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

    private OrdynMovementDataSet _movementData = null!;
    private float _wait;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
    }

    protected override void Step()
    {
        _wait -= Time.Delta;
        if (_wait > 0 || !_movementData.IsGrounded || _movementData.VelocityOutput.Length() < _slowest)
            return;
        _wait = _interval;
        _audioSource.PlayOneShot(_clips.GetRandom(), _volume);
    }
}
