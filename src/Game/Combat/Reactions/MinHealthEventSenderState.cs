namespace Game;

/// <summary>Raises a channel when its main's health changes to the minimum.</summary>
public sealed class MinHealthEventSenderState : HealthReactionState
{
    [Serialized]
    private GenericKey _healthKey;

    [Serialized]
    private EventSignalContainer _dieEvent;

    protected override GenericKey HealthKey => _healthKey;

    protected override void OnHealthChanged(float old, float now)
    {
        if (now == Health.CurrentMin)
            _dieEvent.Raise();
    }
}
