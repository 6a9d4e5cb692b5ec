namespace Vantor;

public interface IBaseEventDelegation
{
    /// <summary>True from a successful start until completion or cancellation.</summary>
    bool IsDelegating { get; }
}

public interface IEventDelegation : IBaseEventDelegation
{
    event Action onStart;
    event Action onComplete;
    event Action onCanceled;
    event Action onAnyFinalize;

    void Register(IEventDelegator delegator);
    void Unregister(IEventDelegator delegator);
    void UpdateDelegation(IEventDelegator delegator, bool isDelegatorFinished);
    bool Start();
    bool Cancel();
}

public interface IEventDelegation<T1> : IBaseEventDelegation
{
    event Action<T1> onStart;
    event Action<T1> onComplete;
    event Action<T1> onCanceled;
    event Action<T1> onAnyFinalized;

    void Register(IEventDelegator<T1> delegator);
    void Unregister(IEventDelegator<T1> delegator);
    void UpdateDelegation(IEventDelegator<T1> delegator, bool isDelegatorFinished);
    bool Start(T1 startArg);
    bool Cancel();
}
