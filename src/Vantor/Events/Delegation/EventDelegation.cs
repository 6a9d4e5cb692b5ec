namespace Vantor;

/// <summary>A barrier without a start argument.</summary>
public sealed class EventDelegation : DelegationBarrier<IEventDelegator>, IEventDelegation
{
    public event Action? onStart;
    public event Action? onComplete;
    public event Action? onCanceled;

    /// <summary>Raised once per run, after <see cref="onComplete"/> or <see cref="onCanceled"/>.</summary>
    public event Action? onAnyFinalize;

    /// <summary>Returns false if a run is already in progress.</summary>
    public bool Start()
    {
        if (!CanStart())
            return false;
        Begin();
        return true;
    }

    protected override void Notify(IEventDelegator delegator, Moment moment)
    {
        switch (moment)
        {
            case Moment.Start:
                delegator.OnDelegationBegin();
                break;
            case Moment.Complete:
                delegator.OnDelegationCompleted();
                break;
            case Moment.Cancel:
                delegator.OnDelegationCancelled();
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
            _ => onAnyFinalize,
        };
        handlers?.Invoke();
    }
}
