namespace Vantor;

/// <summary>
/// Forwards a delegation's notifications to its owner, which does the work and then calls
/// <c>UpdateDelegation(true)</c>.
/// </summary>
public sealed class GeneralEventDelegator
    : DelegationMember<EventDelegationContainer, EventDelegation, IEventDelegator>,
        IEventDelegator
{
    public event Action? onDelegationBegin;
    public event Action? onDelegationCompleted;
    public event Action? onDelegationCancelled;

    protected override IEventDelegator Delegator => this;

    public void OnDelegationBegin() => onDelegationBegin?.Invoke();

    public void OnDelegationCompleted() => onDelegationCompleted?.Invoke();

    public void OnDelegationCancelled() => onDelegationCancelled?.Invoke();
}

/// <summary>Forwards the notifications of a delegation with a start argument to its owner.</summary>
public abstract class GeneralEventDelegator<TContainer, T1>
    : DelegationMember<TContainer, EventDelegation<T1>, IEventDelegator<T1>>,
        IEventDelegator<T1>
    where TContainer : EventDelegationContainer<T1>
{
    public event Action<T1>? onDelegationBegin;
    public event Action<T1>? onDelegationCompleted;
    public event Action<T1>? onDelegationCancelled;

    protected override IEventDelegator<T1> Delegator => this;

    public virtual void OnDelegationBegin(ArgVar<T1> arg) => onDelegationBegin?.Invoke(arg.value);

    public virtual void OnDelegationCompleted(ArgVar<T1> arg) => onDelegationCompleted?.Invoke(arg.value);

    public virtual void OnDelegationCancelled(ArgVar<T1> arg) => onDelegationCancelled?.Invoke(arg.value);
}
