namespace Game;

/// <summary>Lets the camera beside it draw over the main camera's picture.</summary>
public sealed class OnStartAddToMainCamera : Component
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (GetComponent<Camera>() is { } camera)
            Camera.Main?.AddOverlay(camera);
    }
}

/// <summary>Lets a camera that a variable names draw over the main camera's picture.</summary>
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
