namespace Vantor;

/// <summary>
/// A participant that a delegation waits for. After the begin notification it reports back, immediately or later.
/// </summary>
public interface IEventDelegator
{
    void OnDelegationBegin();
    void OnDelegationCompleted();
    void OnDelegationCancelled();
}

/// <summary>A delegator that receives the start argument in a shared wrapper, whose value it can replace.</summary>
public interface IEventDelegator<T1>
{
    void OnDelegationBegin(ArgVar<T1> arg);
    void OnDelegationCompleted(ArgVar<T1> arg);
    void OnDelegationCancelled(ArgVar<T1> arg);
}
