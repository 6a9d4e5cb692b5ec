namespace Vantor;

/// <summary>Runs the control state of one panel group. Restarting it closes the open panel and reopens the initial one.</summary>
public class PanelGroupControlActor : Actor, IUpdateBehaviour, IFixedUpdateBehaviour, IFrameTick, IStepTick
{
    [Serialized]
    private StateField _activeState = new();

    private readonly CallbackList<Action> _update = new();
    private readonly CallbackList<Action> _fixedUpdate = new();

    public event Action onUpdate
    {
        add => _update.Add(value);
        remove => _update.Remove(value);
    }

    public event Action onFixedUpdate
    {
        add => _fixedUpdate.Add(value);
        remove => _fixedUpdate.Remove(value);
    }

    public override void Begin()
    {
        base.Begin();
        _activeState.State.InitializeFor(this);
        _activeState.State.CheckoutEnter(this);
        // The state may have stopped the actor.
        if (IsRunning)
            CheckoutBegin();
    }

    public override void Stop()
    {
        base.Stop();
        _activeState.State.CheckoutIf(this, false);
        CheckoutStop();
    }

    public void FrameTick()
    {
        if (IsInitialized)
            _update.RaiseTick(this);
    }

    public void StepTick()
    {
        if (IsInitialized)
            _fixedUpdate.RaiseTick(this);
    }
}
