namespace Game;

/// <summary>Turns world-space UI to face the same way as the main camera.</summary>
public sealed class WorldUICameraRotator : Component, IFrameTick
{
    public void FrameTick()
    {
        if (Camera.Main is { } camera)
            Transform.Forward = camera.Transform.Forward;
    }
}
