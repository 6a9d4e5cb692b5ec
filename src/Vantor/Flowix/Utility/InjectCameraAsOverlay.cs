namespace Vantor.Flowix;

/// <summary>Evaluates its input, changes no camera and ends the flow: "Out" never fires.</summary>
[GraphInfo(category: "Vantor/Camera")]
public sealed class InjectCameraAsOverlay : InOutFlowNode
{
    private ValueInput<Camera> _overlayCamera;

    public void InjectCamera(Camera? overlayCamera) => _ = Camera.Main;

    protected override void RegisterPorts()
    {
        base.RegisterPorts();
        _overlayCamera = AddValueInput<Camera>("Overlay Camera");
    }

    protected override void In(FlowContext flow) => InjectCamera(_overlayCamera.Value);
}
