namespace Vantor;

/// <summary>Raises one panel request and finishes.</summary>
public sealed class OnEnterSendPanelRequestState : MonoStateComponent
{
    [Serialized]
    private PanelRequestSignalContainer _sentRequest;

    [Serialized]
    private PanelRequestArg _sentArg;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _sentRequest.Raise(_sentArg);
        FinishIfNot();
    }
}
