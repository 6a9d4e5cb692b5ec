namespace Engine.Desktop;

/// <summary>A voice of the engine as the sound device plays it.</summary>
internal abstract class Playback
{
    private bool _isPaused;

    /// <summary>Once a frame; side runs from 0, right, to 1, left.</summary>
    public abstract void SetMix(float volume, float pitch, float side);

    public abstract void End();

    public void SetPaused(bool isPaused)
    {
        if (isPaused == _isPaused)
            return;
        _isPaused = isPaused;
        if (isPaused)
            Pause();
        else
            Resume();
    }

    protected abstract void Pause();

    protected abstract void Resume();
}
