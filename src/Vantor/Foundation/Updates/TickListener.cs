namespace Vantor;

/// <summary>Subscribes its callback to one tick source at a time; registering again while registered does nothing.</summary>
public abstract class TickListener<TSource>
    where TSource : class
{
    private TSource? _behaviour;

    public Action? onInvoked;

    protected TickListener() => Relay = Invoke;

    public bool IsRegistered { get; private set; }

    /// <summary>What is subscribed, always the same delegate.</summary>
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

    protected bool TryMark() => !IsRegistered && (IsRegistered = true);

    private void Invoke()
    {
        if (IsRegistered)
            onInvoked?.Invoke();
    }
}

/// <summary>Listens to every physics step.</summary>
public sealed class FixedUpdateListener : TickListener<IFixedUpdateBehaviour>
{
    protected override void Subscribe(IFixedUpdateBehaviour source) => source.onFixedUpdate += Relay;

    protected override void Unsubscribe(IFixedUpdateBehaviour source) => source.onFixedUpdate -= Relay;
}

/// <summary>Listens to the time after every frame.</summary>
public sealed class LateUpdateListener : TickListener<ILateUpdateBehaviour>
{
    protected override void Subscribe(ILateUpdateBehaviour source) => source.onLateUpdate += Relay;

    protected override void Unsubscribe(ILateUpdateBehaviour source) => source.onLateUpdate -= Relay;
}
