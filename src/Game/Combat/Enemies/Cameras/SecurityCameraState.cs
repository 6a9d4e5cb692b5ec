namespace Game;

/// <summary>A state of a security camera.</summary>
public abstract class SecurityCameraState : MonoStateComponent
{
    protected SecurityCameraDataSet CameraData { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        CameraData = Main.GetDataSet<SecurityCameraDataSet>();
    }
}
