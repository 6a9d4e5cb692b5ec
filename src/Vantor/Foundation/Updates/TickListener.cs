/*
 * Keeps the registration state shared by the listeners of the different ticks. RegisterTry marks
 * the listener, remembers the source and has the subclass subscribe Relay. UnregisterTry clears
 * the mark and calls Leave, which a subclass overrides if it can also join in another way. A tick
 * reaches onInvoked through Invoke.
 */
namespace Vantor;

/// <summary>Subscribes its callback to one tick source at a time. Registering again has no effect.</summary>
public abstract class TickListener<TSource>
    where TSource : class
{
    private TSource? _behaviour;

    public Action? onInvoked;

    protected TickListener() => Relay = Invoke;

    public bool IsRegistered { get; private set; }

    /// <summary>The cached delegate that is subscribed to the source.</summary>
    protected Action Relay { get; }

    public void RegisterTry(TSource updateBehaviour)
    {
        if (!TryMark())
            return;
        _behaviour = updateBehaviour;
        Subscribe(updateBehaviour);
    }

    public void UnregisterTry()
    {
        if (!IsRegistered)
            return;
        IsRegistered = false;
        Leave();
    }

    protected abstract void Subscribe(TSource source);

    protected abstract void Unsubscribe(TSource source);

    protected virtual void Leave()
    {
        Unsubscribe(_behaviour!);
        _behaviour = null;
    }

    /// <summary>
    /// The assignment yields true, so the first call marks the listener and returns true; further
    /// calls return false until UnregisterTry clears the mark.
    /// </summary>
    protected bool TryMark() => !IsRegistered && (IsRegistered = true);

    private void Invoke()
    {
        // ConfiguredUpdateHandler defers removals to its next tick, so a listener unregistered by
        // an earlier callback can still be called in the current one; this check drops that call.
        if (IsRegistered)
            onInvoked?.Invoke();
    }
}

/// <summary>Subscribes to fixed updates.</summary>
public sealed class FixedUpdateListener : TickListener<IFixedUpdateBehaviour>
{
    protected override void Subscribe(IFixedUpdateBehaviour source) => source.onFixedUpdate += Relay;

    protected override void Unsubscribe(IFixedUpdateBehaviour source) => source.onFixedUpdate -= Relay;
}

/// <summary>Subscribes to late updates.</summary>
public sealed class LateUpdateListener : TickListener<ILateUpdateBehaviour>
{
    protected override void Subscribe(ILateUpdateBehaviour source) => source.onLateUpdate += Relay;

    protected override void Unsubscribe(ILateUpdateBehaviour source) => source.onLateUpdate -= Relay;
}
