namespace Vantor;

/// <summary>A behaviour that keeps a signal for each key.</summary>
public interface IBehaviourEventSignalKeeper
{
    EventSignal GetEventSignal(BehaviourEventKey key);
}

public interface IBehaviourEventSignalKeeper<T>
{
    EventSignal<T> GetEventSignal(BehaviourEventKey<T> key);
}

/// <summary>A behaviour that keeps a delegation for each key.</summary>
public interface IBehaviourEventDelegationKeeper<T>
{
    EventDelegation<T> GetEventDelegation(BehaviourEventKey<T> key);
}
