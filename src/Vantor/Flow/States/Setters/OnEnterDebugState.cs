namespace Vantor;

/// <summary>Writes a line to the log.</summary>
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
