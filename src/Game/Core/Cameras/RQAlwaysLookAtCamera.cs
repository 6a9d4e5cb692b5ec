namespace Game;

/// <summary>Shows its front to the camera, whatever it hangs on.</summary>
public sealed class RQAlwaysLookAtCamera : Component, IFrameTick
{
    public void FrameTick()
    {
        if (Camera.Main is { } camera)
            Transform.Forward = camera.Transform.Forward;
    }
}
