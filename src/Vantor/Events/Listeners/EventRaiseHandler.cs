namespace Vantor;

/// <summary>Raises a channel only where the global switch is on.</summary>
public record struct EventRaiseHandler
{
    [Serialized]
    public EventSignalContainer? Event;

    [Serialized]
    public bool IsGlobal;

    public EventRaiseHandler(bool isLocal, bool isGlobal) => IsGlobal = isGlobal;

    public readonly void Raise()
    {
        if (HandlerSwitch.IsOn(IsGlobal, Event))
            Event!.Raise();
    }
}

/// <summary>Raises a channel with one argument only where the global switch is on.</summary>
public record struct EventRaiseHandler<TValue, TEventSignal, TContainer>
    where TEventSignal : EventSignal<TValue>, new()
    where TContainer : EventSignalContainer<TValue, TEventSignal>
{
    [Serialized]
    public TContainer? Event;

    [Serialized]
    public bool IsGlobal;

    public EventRaiseHandler(bool isLocal, bool isGlobal) => IsGlobal = isGlobal;

    public readonly void Raise(TValue value)
    {
        if (HandlerSwitch.IsOn(IsGlobal, Event))
            Event!.Raise(value);
    }
}
