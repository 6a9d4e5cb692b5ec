namespace Vantor;

/// <summary>Runs a composite's children in parallel and counts how many have finished.</summary>
internal sealed class ChildStates
{
    private readonly List<IActorState> _entered = [];
    private readonly Action _finish;
    private readonly Action<IActorState> _onChildFinish;
    private IScriptableObjectPool? _pool;
    private int _expected;
    private int _run;
    private bool _anyFinishes;

    /// <param name="finish">Finishes the composite; may be called more than once.</param>
    public ChildStates(Action finish) => (_finish, _onChildFinish) = (finish, OnChildFinish);

    public List<IActorState> Entered => _entered;

    private int FinishCount
    {
        get
        {
            var count = 0;
            foreach (var state in _entered)
                if (state.IsFinished)
                    count++;
            return count;
        }
    }

    /// <summary>Enters the states in order, using pooled clones for assets.</summary>
    public void Enter<TState>(
        List<TState> states,
        IMainBehaviour? main,
        IScriptableObjectPool? pool,
        bool anyFinishes = false
    )
        where TState : class, IActorState
    {
        // A child that exits may have made the owner enter the composite again, before its other children have exited.
        if (!Exit())
            return;
        (_pool, _expected, _anyFinishes) = (pool, states.Count, anyFinishes);
        var run = ++_run;
        for (var i = 0; i < states.Count; i++)
        {
            var state = states[i].TakeInstance(pool, main);
            _entered.Add(state);
            state.CheckoutEnter(main);
            // The state may have made the owner exit the composite, or enter it again.
            if (_run != run)
                return;
            if (state is { IsFinished: false, IsRunning: true })
                state.onStateFinish += _onChildFinish;
        }
    }

    /// <summary>
    /// Call after <see cref="Enter"/>. Finishes the composite if enough children finished during their enter.
    /// </summary>
    public void FinishIfDone()
    {
        var finishCount = FinishCount;
        if (finishCount == _expected || (_anyFinishes && finishCount > 0))
            _finish();
    }

    /// <summary>Returns false if a child that exited made the owner enter or exit the composite meanwhile.</summary>
    public bool Exit()
    {
        _expected = -1;
        var run = ++_run;
        while (_run == run && _entered.Count > 0)
        {
            var state = _entered[0];
            _entered.RemoveAt(0);
            state.onStateFinish -= _onChildFinish;
            if (state.IsRunning)
                state.CheckoutExit();
            state.ReturnInstance(_pool);
        }
        return _run == run;
    }

    public void UpdateData(IMainBehaviour? main)
    {
        foreach (var state in _entered)
            state.UpdateDataRecursively(main);
    }

    private void OnChildFinish(IActorState state)
    {
        // An earlier listener may have exited the state, or entered it again.
        if (_expected >= 0 && state.IsFinished)
            FinishIfDone();
    }
}
