namespace Game;

/// <summary>Sweeps the light along its spline.</summary>
public sealed class RQSecurityCameraSearchingState : SecurityCameraState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        CameraData.SplineController.Play();
        CameraData.SetLights(isDetected: false);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        CameraData.SplineController.Pause();
    }
}
