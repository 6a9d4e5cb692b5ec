namespace Vantor;

/// <summary>Runs one sub-state at a time. Subclasses decide when to switch and when to finish.</summary>
public abstract class BranchMonoStateComponent : InitializedMonoStateComponent
{
    protected IActorState? _currentState;
    private IActorState _nextState;
    private bool _isSwitching;

    /// <summary>The sub-state to start with, if any.</summary>
    protected abstract IActorState? InitialState { get; }

    public void SwitchStateIfNotEntered(IActorState toState)
    {
        if (!IsRunning || _currentState == toState)
            return;
        _nextState = toState;
        // The sub-state that exits requested another one, which is entered once it has exited.
        if (_isSwitching)
            return;
        (var left, _currentState, _isSwitching) = (_currentState, null, true);
        try
        {
            left?.CheckoutExit();
        }
        finally
        {
            _isSwitching = false;
        }
        // The exit may have made the owner exit this state, or enter it again.
        if (!IsRunning || _currentState is not null)
            return;
        _currentState = _nextState;
        _nextState.CheckoutEnter(Main);
    }

    protected virtual void OnAfterInitialStateEntered() { }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _isSwitching = false;
        _currentState = InitialState;
        _currentState?.CheckoutEnter(Main);
        OnAfterInitialStateEntered();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        (var left, _currentState) = (_currentState, null);
        left?.CheckoutExit();
    }
}
