namespace Vantor;

/// <summary>Participates in a container's delegation on behalf of the component that owns it.</summary>
public abstract class DelegationMember<TContainer, TBarrier, TDelegator>
    where TContainer : BaseEventDelegationContainer<TBarrier, TDelegator>
    where TBarrier : DelegationBarrier<TDelegator>, new()
    where TDelegator : class
{
    [Serialized]
    private TContainer _eventDelegation;

    protected abstract TDelegator Delegator { get; }

    public void Register() => Container()?.Register(Delegator);

    public void Unregister() => Container()?.Unregister(Delegator);

    public void UpdateDelegation(bool value) => Container()?.UpdateDelegation(Delegator, value);

    private TContainer? Container()
    {
        if (Alive(_eventDelegation))
            return _eventDelegation;
        Log.Error("A delegator has no delegation container.");
        return null;
    }
}
