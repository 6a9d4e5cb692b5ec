namespace Game;

/// <summary>Keeps the camera's head pointed at its detector.</summary>
public sealed class RQSecurityCameraRotationHandling : SecurityCameraState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnStaticUpdate(s => s.CameraData.CameraGO.Transform.LookAt(s.CameraData.DetectorGO.Transform.Position));
    }
}
