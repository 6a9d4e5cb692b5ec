namespace Vantor;

/// <summary>Stops its actor after a while.</summary>
public sealed class StopActorAfterTimerState : MonoStateComponent
{
    [Serialized]
    private Timer _timer = new();

    private readonly Action _onUpdate;

    public StopActorAfterTimerState() => _onUpdate = OnUpdate;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _timer.Reset();
        UpdateBehaviour.onUpdate += _onUpdate;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        UpdateBehaviour.onUpdate -= _onUpdate;
    }

    private void OnUpdate()
    {
        _timer.Tick(1);
        if (_timer.IsFinished)
            Main.StopIfNot();
    }
}
