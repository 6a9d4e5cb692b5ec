namespace Game;

/// <summary>A billboard: matches the main camera's forward direction.</summary>
public sealed class RQAlwaysLookAtCamera : Component, IFrameTick
{
    public void FrameTick()
    {
        if (Camera.Main is { } camera)
            Transform.Forward = camera.Transform.Forward;
    }
}
