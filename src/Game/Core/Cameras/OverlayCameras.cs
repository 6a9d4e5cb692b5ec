namespace Game;

/// <summary>Adds the camera on its object as an overlay of the main camera.</summary>
public sealed class OnStartAddToMainCamera : Component
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (GetComponent<Camera>() is { } camera)
            Camera.Main?.AddOverlay(camera);
    }
}

/// <summary>Adds the camera held in a variable as an overlay of the main camera.</summary>
public sealed class OnEnterInjectCameraAsOverlayState : MonoStateComponent
{
    [Serialized]
    private VarField<CameraCVK, Camera> _uiCamera = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _uiCamera.Get(VariableBlackboard);
        if (_uiCamera.Value is { } camera)
            Camera.Main?.AddOverlay(camera);
    }
}
