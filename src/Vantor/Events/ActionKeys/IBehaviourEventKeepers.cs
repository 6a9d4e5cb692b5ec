namespace Vantor;

/// <summary>A behavior that has one signal per key.</summary>
public interface IBehaviourEventSignalKeeper
{
    EventSignal GetEventSignal(BehaviourEventKey key);
}

public interface IBehaviourEventSignalKeeper<T>
{
    EventSignal<T> GetEventSignal(BehaviourEventKey<T> key);
}

/// <summary>A behavior that has one delegation per key.</summary>
public interface IBehaviourEventDelegationKeeper<T>
{
    EventDelegation<T> GetEventDelegation(BehaviourEventKey<T> key);
}
