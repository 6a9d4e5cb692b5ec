namespace Engine;

/// <summary>Runs one animator's copies of the behaviors on its controller's states.</summary>
internal sealed class AnimatorBehaviours(Animator animator)
{
    private readonly Dictionary<AnimatorState, List<AnimatorStateBehaviour>> _copies = [];
    private readonly List<string> _deferredTriggers = [];
    private AnimatorState? _current;
    private bool _isCalling;

    public void Enter(AnimatorState state)
    {
        if (!_copies.ContainsKey(state))
            _copies[state] = Copier.CopyValue(state.Behaviours);
        Call(_current = state, static (behaviour, animator, state) => behaviour.OnStateEnter(animator, state));
    }

    public void Update()
    {
        // Triggers set by these transitions wait for the next tick, so states that trigger each other can't loop
        // forever.
        for (var count = _deferredTriggers.Count; count > 0 && _deferredTriggers.Count > 0; count--)
        {
            var trigger = _deferredTriggers[0];
            _deferredTriggers.RemoveAt(0);
            animator.SetTrigger(trigger);
        }
        Call(_current, static (behaviour, animator, state) => behaviour.OnStateUpdate(animator, state));
    }

    public void Exit()
    {
        (var exited, _current) = (_current, null);
        Call(exited, static (behaviour, animator, state) => behaviour.OnStateExit(animator, state));
    }

    /// <summary>Defers a trigger that is set from inside a behavior.</summary>
    public bool TryDefer(string trigger)
    {
        if (_isCalling && !_deferredTriggers.Contains(trigger))
            _deferredTriggers.Add(trigger);
        return _isCalling;
    }

    public void Withdraw(string trigger) => _deferredTriggers.Remove(trigger);

    private void Call(AnimatorState? state, Action<AnimatorStateBehaviour, Animator, AnimatorState> call)
    {
        if (state is null)
            return;
        (var wasCalling, _isCalling) = (_isCalling, true);
        foreach (var behaviour in _copies[state])
        {
            try
            {
                call(behaviour, animator, state);
            }
            catch (Exception error)
            {
                Log.Error(error, animator);
            }
        }
        _isCalling = wasCalling;
    }
}
