namespace Vantor;

/// <summary>Finishes when a keyed event is raised, regardless of the sender.</summary>
public sealed class EventBasedCustomSceneMode : MonoStateComponent
{
    [Serialized]
    private OrdynEventField _finishEvent = new();

    private readonly Action<OrdynSenderArgs> _onFinishEvent;

    public EventBasedCustomSceneMode() => _onFinishEvent = OnFinishEvent;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _finishEvent.Register(Main, _onFinishEvent);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _finishEvent.Unregister(Main, _onFinishEvent);
    }

    private void OnFinishEvent(OrdynSenderArgs sender) => FinishIfNot();
}
