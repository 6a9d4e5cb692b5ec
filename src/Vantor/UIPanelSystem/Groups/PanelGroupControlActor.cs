namespace Vantor;

/// <summary>Runs the control state of one panel group. Restarting it closes the open panel and reopens the initial one.</summary>
public class PanelGroupControlActor : Actor, ITickRelay, IFrameTick, IStepTick
{
    [Serialized]
    private StateField _activeState = new();

    private readonly TickHandlers _ticks = new();

    TickHandlers ITickRelay.Ticks => _ticks;

    public override void Begin()
    {
        base.Begin();
        CheckoutBegin();
    }

    public override void Stop()
    {
        base.Stop();
        CheckoutStop();
    }

    public void FrameTick()
    {
        if (IsInitialized)
            _ticks.Update.RaiseTick(this);
    }

    public void StepTick()
    {
        if (IsInitialized)
            _ticks.FixedUpdate.RaiseTick(this);
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        _activeState.State.InitializeFor(this);
        _activeState.State.CheckoutEnter(this);
    }

    protected override void OnStop()
    {
        base.OnStop();
        _activeState.State.CheckoutIf(this, false);
    }
}
