namespace Vantor;

/// <summary>Logs a message on enter.</summary>
public sealed class OnEnterDebugState : MonoStateComponent
{
    [Serialized]
    private string _message = "";

    [Serialized]
    private bool _finishAfterMessage;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Log.Info(_message, this);
        if (_finishAfterMessage)
            FinishIfNot();
    }
}
