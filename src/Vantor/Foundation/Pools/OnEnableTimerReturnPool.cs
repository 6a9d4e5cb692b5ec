namespace Vantor;

/// <summary>Returns its object to the pool a fixed time after it is enabled.</summary>
public sealed class OnEnableTimerReturnPool : Component, IFrameTick
{
    [Serialized]
    private Timer _timer = new();

    [Serialized]
    private GOPoolMember _poolMember;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _timer.Reset();
    }

    public void FrameTick()
    {
        if (_timer.IsFinished)
            return;
        _timer.Tick(1);
        if (_timer.IsFinished)
            _poolMember.ReturnPool();
    }
}
