namespace Vantor;

/// <summary>An asset through which whoever waits and whoever is waited for meet without knowing each other.</summary>
public abstract class BaseEventDelegationContainer : DataAsset
{
    public abstract bool IsDelegating { get; }
}

/// <summary>What the containers with and without a start value share.</summary>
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
