namespace Vantor;

/// <summary>Leads between two states of a <see cref="StateMachine{T}"/>; without a condition it always holds.</summary>
public class Transition<T>(State<T> fromState, State<T> toState, Func<StateMachine<T>, bool>? condition)
{
    public State<T> FromState { get; } = fromState;

    public State<T> ToState { get; } = toState;

    public bool Evaluate(StateMachine<T> machine) => condition is null || condition(machine);
}
