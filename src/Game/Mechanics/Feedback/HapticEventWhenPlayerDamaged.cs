namespace Game;

/// <summary>Raises a channel at every loss of its main's health.</summary>
public sealed class HapticEventWhenPlayerDamaged : HealthReactionState
{
    [Serialized]
    private EventSignalContainer _playerHurtHapticEvent;

    protected override void OnHealthChanged(float old, float now)
    {
        if (now < old)
            _playerHurtHapticEvent.Raise();
    }
}
