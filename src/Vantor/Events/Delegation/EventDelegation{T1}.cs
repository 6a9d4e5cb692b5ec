namespace Vantor;

/// <summary>
/// A barrier with a start argument. A delegator can replace the argument for everyone notified after it.
/// </summary>
public sealed class EventDelegation<T1> : DelegationBarrier<IEventDelegator<T1>>, IEventDelegation<T1>
{
    private ArgVar<T1> _delegationArg1;

    public event Action<T1>? onStart;
    public event Action<T1>? onComplete;
    public event Action<T1>? onCanceled;

    /// <summary>Raised once per run, after <see cref="onComplete"/> or <see cref="onCanceled"/>.</summary>
    public event Action<T1>? onAnyFinalized;

    /// <summary>Returns false if a run is already in progress.</summary>
    public bool Start(T1 startArg)
    {
        if (!CanStart())
            return false;
        _delegationArg1 = new() { value = startArg };
        Begin();
        return true;
    }

    protected override void Notify(IEventDelegator<T1> delegator, Moment moment)
    {
        switch (moment)
        {
            case Moment.Start:
                delegator.OnDelegationBegin(_delegationArg1);
                break;
            case Moment.Complete:
                delegator.OnDelegationCompleted(_delegationArg1);
                break;
            case Moment.Cancel:
                delegator.OnDelegationCancelled(_delegationArg1);
                break;
        }
    }

    protected override void Raise(Moment moment)
    {
        var handlers = moment switch
        {
            Moment.Start => onStart,
            Moment.Complete => onComplete,
            Moment.Cancel => onCanceled,
            _ => onAnyFinalized,
        };
        handlers?.Invoke(_delegationArg1.value);
    }
}
