/*
 * Two states with the same behaviour: each raises its serialized channel once per enter, after the
 * base enter, and does nothing on exit.
 */
namespace Game;

public sealed class RQRaiseEventOnEnter : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _event;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _event.Raise();
    }
}

public sealed class RQRaiseEventState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _eventSignal;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _eventSignal.Raise();
    }
}
