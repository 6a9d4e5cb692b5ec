namespace Vantor;

/// <summary>Plays a sound on collisions above a minimum speed, once the level has started.</summary>
public sealed class SimplePhysicsObjectBehaviour : DirezizGameModeBehaviour, ICollisionEnter
{
    private const float FullVolumeSpeed = 10;

    [Serialized]
    private VariableField<AudioPlayerStateCVK, AudioPlayerState> _audioPlayer = new(forceGlobal: true);

    /// <summary>Minimum impact speed that plays a sound, in units per second.</summary>
    [Serialized]
    private float _leastRelativeVelocityMagnitude = 5;

    private bool _running;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _audioPlayer.GetGlobal(this);
        _running = true;
    }

    public void CollisionEnter(Contact contact)
    {
        var speed = contact.RelativeVelocity.Length();
        if (speed >= _leastRelativeVelocityMagnitude && _running)
            _audioPlayer.Value?.PlayFromListRandom(Math.Clamp(speed / FullVolumeSpeed, 0, 1));
    }
}
