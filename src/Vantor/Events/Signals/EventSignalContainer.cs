namespace Vantor;

/// <summary>A channel without argument.</summary>
public class EventSignalContainer : SignalChannel<EventSignal, Action>
{
    public void Raise() => Signal?.Raise();

    /// <inheritdoc cref="EventSignal.ClearAllListeners"/>
    public override void ClearAllListeners() => Signal?.ClearAllListeners();

    /// <summary>Drops callbacks and listeners alike.</summary>
    public void ClearForced() => Signal?.ClearForced();
}
