namespace Game;

/// <summary>Plays sliding sounds while the mind moves on the ground.</summary>
public sealed class SlideSoundState : CharacterMovementState
{
    /// <summary>Its cooldown sets the interval between sounds.</summary>
    [Serialized]
    private AudioPlayerState _sounds;

    [Serialized]
    private float _volume = 0.3f;

    /// <summary>Minimum speed for a sound, in meters per second.</summary>
    [Serialized]
    private float _slowest = 1;

    protected override void Step()
    {
        if (MovementData.IsGrounded && MovementData.VelocityOutput.Length() >= _slowest)
            _sounds.PlayFromListRandom(_volume);
    }
}
