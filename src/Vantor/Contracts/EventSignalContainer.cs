namespace Vantor;

/// <summary>A channel without argument: whoever names the asset reaches the same signal.</summary>
public class EventSignalContainer : BaseEventSignalContainer
{
    private EventSignal _eventSignal = new();

    public void Register(Action callback) => _eventSignal.Register(callback);

    public void Unregister(Action callback) => _eventSignal.Unregister(callback);

    public void Raise() => _eventSignal.Raise();

    public override void ClearAllListeners() => _eventSignal.ClearAllListeners();

    public void ClearForced() => _eventSignal.ClearForced();

    /// <summary>Empties the old signal and takes the given one.</summary>
    public void SetEventSignal(EventSignal signal)
    {
        _eventSignal.ClearForced();
        _eventSignal = signal;
    }
}
