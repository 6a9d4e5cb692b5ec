namespace Vantor;

/// <summary>A party that a delegation waits for. It answers the begin by reporting to the delegation, at once or later.</summary>
public interface IEventDelegator
{
    void OnDelegationBegin();
    void OnDelegationCompleted();
    void OnDelegationCancelled();
}

/// <summary>As above; the value that started the run comes in a holder that all parties share and may refill.</summary>
public interface IEventDelegator<T1>
{
    void OnDelegationBegin(ArgVar<T1> arg);
    void OnDelegationCompleted(ArgVar<T1> arg);
    void OnDelegationCancelled(ArgVar<T1> arg);
}
