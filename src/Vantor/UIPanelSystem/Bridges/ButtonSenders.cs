namespace Vantor;

/// <summary>Raises an event for each click of a button while its main runs.</summary>
public abstract class OrdynButtonSender : OrdynSceneBehaviour
{
    [Serialized]
    private Button _button;

    protected override void OnBeginMain()
    {
        base.OnBeginMain();
        // An actor can begin twice without a stop in between.
        _button.OnClick.RemoveListener(OnClick);
        _button.OnClick.AddListener(OnClick);
    }

    protected override void OnUnregisterOrStopAfterBegin()
    {
        base.OnUnregisterOrStopAfterBegin();
        _button.OnClick.RemoveListener(OnClick);
    }

    protected abstract void OnClick();
}

public sealed class OrdynButtonEventSender : OrdynButtonSender
{
    [Serialized]
    private OrdynEventField _eventToSend = new();

    protected override void OnClick() => _eventToSend.Raise(Main);
}

public sealed class OrdynButtonToggleableRequestEventSender : OrdynButtonSender
{
    [Serialized]
    private OrdynEventField<ToggleableRequestArgs> _eventToSend = new();

    [Serialized]
    private ToggleableRequestArgs _args;

    protected override void OnClick() => _eventToSend.Raise(Main, _args);
}

public sealed class ESButtonEventSender : OrdynButtonSender
{
    [Serialized]
    private EventSignalContainer _eventToSend;

    protected override void OnClick() => _eventToSend.Raise();
}

public abstract class OrdynButtonEventArg1Sender<T> : OrdynButtonSender
{
    [Serialized]
    private T _arg1;

    [Serialized]
    private OrdynEventField<T> _eventToSend = new();

    protected override void OnClick() => _eventToSend.Raise(Main, _arg1);
}

public abstract class OrdynButtonEventArg1Arg2Sender<T1, T2> : OrdynButtonSender
{
    [Serialized]
    private T1 _arg1;

    [Serialized]
    private T2 _arg2;

    [Serialized]
    private OrdynEventField<T1, T2> _eventToSend = new();

    protected override void OnClick() => _eventToSend.Raise(Main, _arg1, _arg2);
}
