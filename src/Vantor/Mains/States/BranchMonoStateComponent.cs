namespace Vantor;

/// <summary>Runs one sub-state at a time. Subclasses decide when to switch and when to finish.</summary>
public abstract class BranchMonoStateComponent : InitializedMonoStateComponent
{
    protected IActorState? _currentState;

    /// <summary>The sub-state to start with, if any.</summary>
    protected abstract IActorState? InitialState { get; }

    public void SwitchStateIfNotEntered(IActorState toState)
    {
        if (_currentState == toState)
            return;
        (var left, _currentState) = (_currentState, null);
        left?.CheckoutExit();
        // The exit may have made the owner exit this state, or have switched to another sub-state.
        if (!IsRunning || _currentState is not null)
            return;
        _currentState = toState;
        toState.CheckoutEnter(Main);
    }

    protected virtual void OnAfterInitialStateEntered() { }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _currentState = InitialState;
        _currentState?.CheckoutEnter(Main);
        OnAfterInitialStateEntered();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _currentState?.CheckoutExit();
        _currentState = null;
    }
}
