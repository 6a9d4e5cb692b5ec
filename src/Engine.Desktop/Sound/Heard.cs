namespace Engine.Desktop;

/// <summary>A voice of the engine as the sound device plays it.</summary>
internal abstract class Heard
{
    /// <summary>Once a frame; side runs from 0, right, to 1, left.</summary>
    public abstract void Steer(float volume, float pitch, float side);

    public abstract void Hold(bool isPaused);

    public abstract void End();
}
