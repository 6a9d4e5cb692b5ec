namespace Vantor;

/// <summary>Runs a composite's children in parallel and counts how many have finished.</summary>
internal sealed class ChildStates
{
    private readonly List<IActorState> _entered = [];
    private readonly Action _finish;
    private readonly Action<IActorState> _onChildFinish;
    private IScriptableObjectPool? _pool;
    private int _expected;
    private int _finishCount;
    private bool _anyFinishes;

    /// <param name="finish">Finishes the composite; may be called more than once.</param>
    public ChildStates(Action finish) => (_finish, _onChildFinish) = (finish, OnChildFinish);

    public List<IActorState> Entered => _entered;

    /// <summary>Enters the states in order, using pooled clones for assets.</summary>
    public void Enter<TState>(
        List<TState> states,
        IMainBehaviour? main,
        IScriptableObjectPool? pool,
        bool anyFinishes = false
    )
        where TState : class, IActorState
    {
        (_pool, _expected, _finishCount, _anyFinishes) = (pool, states.Count, 0, anyFinishes);
        for (var i = 0; i < states.Count && _expected == states.Count; i++)
        {
            var state = states[i].TakeInstance(pool, main);
            _entered.Add(state);
            state.CheckoutEnter(main);
            if (state.IsFinished)
                _finishCount++;
            else if (state.IsRunning)
                state.onStateFinish += _onChildFinish;
        }
    }

    /// <summary>
    /// Call after <see cref="Enter"/>. Finishes the composite if enough children finished during their enter.
    /// </summary>
    public void FinishIfDone()
    {
        if (_finishCount == _expected || (_anyFinishes && _finishCount > 0 && _expected > 0))
            _finish();
    }

    public void Exit()
    {
        _expected = -1;
        foreach (var state in _entered)
        {
            if (state.IsRunning)
                state.CheckoutExit();
            state.onStateFinish -= _onChildFinish;
            state.ReturnInstance(_pool);
        }
        _entered.Clear();
    }

    public void UpdateData(IMainBehaviour? main)
    {
        foreach (var state in _entered)
            state.UpdateDataRecursively(main);
    }

    private void OnChildFinish(IActorState state)
    {
        _finishCount++;
        if (_anyFinishes || _finishCount == _expected)
            _finish();
    }
}
