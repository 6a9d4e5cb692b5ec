/*
 * Lets an owner hold a channel reference with a switch, and call Register and Unregister without
 * checking either itself. Both calls ask HandlerSwitch.IsOn, so a handler that is not global does
 * nothing silently, while a global one without a live channel logs an error on each call.
 */
namespace Vantor;

/// <summary>Subscribes to a channel only if <see cref="IsGlobal"/> is set.</summary>
public record struct EventListenHandler
{
    [Serialized]
    public EventSignalContainer? Event;

    [Serialized]
    public bool IsGlobal;

    public EventListenHandler(bool isLocal, bool isGlobal) => IsGlobal = isGlobal;

    public readonly void Register(Action callback)
    {
        if (HandlerSwitch.IsOn(IsGlobal, Event))
            Event!.Register(callback);
    }

    /// <summary>
    /// The switch is evaluated again here, not remembered from Register. IsGlobal and Event must
    /// therefore be the same in both calls, or the callback stays on the first channel.
    /// </summary>
    public readonly void Unregister(Action callback)
    {
        if (HandlerSwitch.IsOn(IsGlobal, Event))
            Event!.Unregister(callback);
    }
}

/// <summary>Subscribes to a one-argument channel only if <see cref="IsGlobal"/> is set.</summary>
public record struct EventListenHandler<TValue, TEventSignal, TContainer>
    where TEventSignal : EventSignal<TValue>, new()
    where TContainer : EventSignalContainer<TValue, TEventSignal>
{
    [Serialized]
    public TContainer? Event;

    [Serialized]
    public bool IsGlobal;

    public EventListenHandler(bool isLocal, bool isGlobal) => IsGlobal = isGlobal;

    public readonly void Register(Action<TValue> callback)
    {
        if (HandlerSwitch.IsOn(IsGlobal, Event))
            Event!.Register(callback);
    }

    public readonly void Unregister(Action<TValue> callback)
    {
        if (HandlerSwitch.IsOn(IsGlobal, Event))
            Event!.Unregister(callback);
    }
}
