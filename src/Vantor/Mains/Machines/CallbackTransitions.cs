using System.Collections.Immutable;

namespace Vantor;

/// <summary>
/// The code-defined transitions of a state machine. A condition may add or remove some, which takes effect in the next
/// evaluation at the latest.
/// </summary>
internal sealed class CallbackTransitions
{
    private readonly Dictionary<IActorState, ImmutableArray<CallbackTransitionInfo>> _byState = [];
    private ImmutableArray<CallbackTransitionInfo> _fromAny = [];

    /// <summary>The last lookup, which repeats every frame until the state or the transitions change.</summary>
    private (IActorState? State, ImmutableArray<CallbackTransitionInfo> Transitions) _last;

    public void Add(CallbackTransitionInfo transition)
    {
        _last = default;
        if (transition.FromState is { } fromState)
            _byState[fromState] = From(fromState).Add(transition);
        else
            _fromAny = _fromAny.Add(transition);
    }

    /// <summary>Removes one equal transition.</summary>
    public void Remove(CallbackTransitionInfo transition)
    {
        _last = default;
        if (transition.FromState is { } fromState)
            _byState[fromState] = From(fromState).Remove(transition);
        else
            _fromAny = _fromAny.Remove(transition);
    }

    /// <summary>
    /// Returns the transition to take, or null. Any-state transitions take priority over the current state's.
    /// </summary>
    public CallbackTransitionInfo? FindTransition(IActorState current)
    {
        foreach (var transition in _fromAny)
        {
            if (!IsConditionTrue(transition))
                continue;
            if (IsAllowed(transition, current))
                return transition;
            // Only the first true condition counts: if its reentry is disallowed, later any-state transitions are
            // skipped.
            break;
        }
        if (_last.State != current)
            _last = (current, From(current));
        foreach (var transition in _last.Transitions)
            if (IsConditionTrue(transition) && IsAllowed(transition, current))
                return transition;
        return null;
    }

    private ImmutableArray<CallbackTransitionInfo> From(IActorState state) => _byState.GetValueOrDefault(state, []);

    private static bool IsConditionTrue(CallbackTransitionInfo transition) => transition.Callback?.Invoke() == true;

    private static bool IsAllowed(CallbackTransitionInfo transition, IActorState current) =>
        !transition.DisallowReenter || transition.ToState != current;
}
