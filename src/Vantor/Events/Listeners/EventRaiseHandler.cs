namespace Vantor;

/// <summary>Raises a channel only if <see cref="IsGlobal"/> is set.</summary>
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

/// <summary>Raises a one-argument channel only if <see cref="IsGlobal"/> is set.</summary>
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
