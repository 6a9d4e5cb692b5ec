namespace Vantor;

/// <summary>A transition of a <see cref="StateMachine{T}"/>. A null condition is always true.</summary>
public class Transition<T>(State<T> fromState, State<T> toState, Func<StateMachine<T>, bool>? condition)
{
    public State<T> FromState { get; } = fromState;

    public State<T> ToState { get; } = toState;

    public bool Evaluate(StateMachine<T> machine) => condition is null || condition(machine);
}
