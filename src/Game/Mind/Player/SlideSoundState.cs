namespace Game;

/// <summary>Lets one hear the mind slide on.</summary>
public sealed class SlideSoundState : CharacterMovementState
{
    /// <summary>Their cooldown says how often.</summary>
    [Serialized]
    private AudioPlayerState _sounds;

    [Serialized]
    private float _volume = 0.3f;

    /// <summary>Metres a second; who creeps is silent.</summary>
    [Serialized]
    private float _slowest = 1;

    protected override void Step()
    {
        if (MovementData.IsGrounded && MovementData.VelocityOutput.Length() >= _slowest)
            _sounds.PlayFromListRandom(_volume);
    }
}
