namespace Vantor;

/// <summary>An asset that decouples the starter of a delegation from the delegators it waits for.</summary>
public abstract class BaseEventDelegationContainer : DataAsset
{
    public abstract bool IsDelegating { get; }
}

/// <summary>Shared base of the containers with and without a start argument.</summary>
public abstract class BaseEventDelegationContainer<TBarrier, TDelegator> : BaseEventDelegationContainer
    where TBarrier : DelegationBarrier<TDelegator>, new()
    where TDelegator : class
{
    protected TBarrier Barrier { get; private set; } = new();

    public override bool IsDelegating => Barrier.IsDelegating;

    public void Register(TDelegator delegator) => Barrier.Register(delegator);

    public void Unregister(TDelegator delegator) => Barrier.Unregister(delegator);

    public void UpdateDelegation(TDelegator delegator, bool value) => Barrier.UpdateDelegation(delegator, value);

    public bool Cancel() => Barrier.Cancel();

    protected void Replace(TBarrier barrier)
    {
        if (IsDelegating)
            Log.Error("You've tried to override a running event delegation reference", this);
        else
            Barrier = barrier;
    }
}
