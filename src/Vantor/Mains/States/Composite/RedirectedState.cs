namespace Vantor;

/// <summary>Forwards enter, exit and finish to another state.</summary>
public class RedirectedState : InitializedMonoStateComponent
{
    /// <summary>The state to run; without one, this state finishes immediately.</summary>
    [Serialized]
    private MonoStateComponent? _monoState;

    private readonly Action<IActorState> _onStateFinish;
    private bool? _isNull;

    public RedirectedState() => _onStateFinish = OnStateFinish;

    /// <summary>Whether the target is missing; cached on first access.</summary>
    public bool IsNull => _isNull ??= !Alive(_monoState);

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        if (!IsNull)
            _monoState.TryInitializeIfInitializedSubState(pool);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (IsNull)
        {
            FinishIfNot();
            return;
        }
        _monoState!.onStateFinish += _onStateFinish;
        _monoState.CheckoutEnter(Main);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (IsNull)
            return;
        _monoState!.CheckoutExit();
        _monoState.onStateFinish -= _onStateFinish;
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning && !IsNull)
            _monoState!.UpdateDataRecursively(main);
    }

    /// <summary>An earlier listener may have exited the state, or entered it again.</summary>
    private void OnStateFinish(IActorState state)
    {
        if (IsRunning && state.IsFinished)
            FinishIfNot();
    }
}
