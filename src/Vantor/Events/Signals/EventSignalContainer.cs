namespace Vantor;

/// <summary>A channel without arguments.</summary>
public class EventSignalContainer : SignalChannel<EventSignal, Action>
{
    public void Raise() => Signal?.Raise();

    /// <inheritdoc cref="EventSignal.ClearAllListeners"/>
    public override void ClearAllListeners() => Signal?.ClearAllListeners();

    /// <summary>Removes all callbacks and listeners.</summary>
    public void ClearForced() => Signal?.ClearForced();
}
