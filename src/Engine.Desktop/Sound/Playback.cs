namespace Engine.Desktop;

/// <summary>An engine voice playing on the audio device.</summary>
internal abstract class Playback
{
    private bool _isPaused;

    /// <summary>Called once per frame. Pan runs from 0 (right) to 1 (left).</summary>
    public abstract void SetMix(float volume, float pitch, float pan);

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
