namespace Vantor;

/// <summary>
/// The authored transitions of a state machine. While it runs, the any-state transitions and those of the current state
/// have active clones.
/// </summary>
internal sealed class AssetTransitions
{
    private readonly Dictionary<IActorState, List<ActorStateBinding>> _bindings = [];
    private readonly List<ActorStateBinding> _anyStateBindings = [];
    private readonly List<TransitionInfo> _fromAny = [];
    private readonly List<TransitionInfo> _own = [];
    private readonly Dictionary<TriggerActorStateTransition, TriggerActorStateTransition> _triggers = [];
    private IScriptableObjectPool? _pool;
    private IMainBehaviour _main;

    public void Add(List<ActorStateBinding> bindings, IScriptableObjectPool? pool)
    {
        _pool = pool;
        foreach (var binding in bindings)
        {
            if (!Alive(binding.ToState))
                Log.Error("ToState cannot be null!");
            else if (Alive(binding.FromState))
                _bindings.AddOrCreate(binding.FromState, binding);
            else
                _anyStateBindings.Add(binding);
        }
    }

    public void AddFinishRule(IActorState fromState, IActorState toState) =>
        _bindings.AddOrCreate(fromState, ActorStateBinding.OnFinish(fromState, toState));

    /// <summary>Returns the active clone of a trigger, or null if there is none.</summary>
    public TriggerActorStateTransition? GetActiveTrigger(TriggerActorStateTransition trigger) =>
        _triggers.GetValueOrDefault(trigger);

    public void Start(IMainBehaviour main)
    {
        _main = main;
        foreach (var binding in _anyStateBindings)
            if (!binding.Transition.TransitionOnFinish)
                Start(binding, null, _fromAny);
    }

    public void StartOwn(IActorState current)
    {
        if (!_bindings.TryGetValue(current.RealReference, out var bindings))
            return;
        foreach (var binding in bindings)
            if (binding.Transition.TransitionOnFinish)
                _own.Add(binding.Transition);
            else
                Start(binding, current, _own);
    }

    public void StopOwn() => Stop(_own);

    public void Stop()
    {
        Stop(_own);
        Stop(_fromAny);
    }

    /// <summary>
    /// Returns the next state and the transition to it. The transition is null for an on-finish rule.
    /// </summary>
    public (IActorState? Next, IActorStateTransition? Transition) FindTransition(IActorState current)
    {
        (IActorState?, IActorStateTransition? Transition) found = default;
        Scan(_fromAny, current, ref found);
        if (found.Transition is not { SupersedeDirectEvaluation: true })
            Scan(_own, current, ref found);
        return found;
    }

    private void Scan(
        List<TransitionInfo> entries,
        IActorState current,
        ref (IActorState?, IActorStateTransition?) found
    )
    {
        // A condition may change the state, and with it the list.
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.Transition is not { } transition)
            {
                // An on-finish rule blocks all later transitions until the state has finished.
                if (!current.IsFinished)
                    return;
                found = (entry.NextStateOnFinish, null);
            }
            else if (
                transition.Evaluate(_main)
                && !(transition.DisallowReenter && transition.ToState == current.RealReference)
            )
            {
                found = (transition.ToState, transition);
                return;
            }
        }
    }

    private void Start(ActorStateBinding binding, IActorState? fromState, List<TransitionInfo> entries)
    {
        if (!Alive(binding.Transition.Transition))
            return;
        if (_pool?.Retrieve(binding.Transition.Transition) is not ActorStateTransition transition)
        {
            Log.Error($"{_main.Transform} failed to provide ScriptableObjectPool!", _main);
            return;
        }
        entries.Add(new() { Transition = transition });
        if (transition is TriggerActorStateTransition trigger)
            _triggers[(TriggerActorStateTransition)trigger.RealReference] = trigger;
        transition.CheckoutStartEvaluate(
            _main,
            fromState,
            binding.ToState!,
            binding.DisallowReenter,
            binding.SupersedeDirectEvaluation
        );
    }

    private void Stop(List<TransitionInfo> entries)
    {
        foreach (var entry in entries)
        {
            if (entry.Transition is not { } transition)
                continue;
            transition.CheckoutStopEvaluate();
            if (transition is TriggerActorStateTransition trigger)
                _triggers.Remove((TriggerActorStateTransition)trigger.RealReference);
            _pool!.Return(transition);
        }
        entries.Clear();
    }
}
