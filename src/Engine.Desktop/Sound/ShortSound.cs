using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A short sound from memory; the same one can be heard many times at once.</summary>
internal sealed class ShortSound : Heard
{
    private readonly Sound _sound;
    private bool _isPaused;

    public ShortSound(Sound loaded)
    {
        _sound = Raylib.LoadSoundAlias(loaded);
        Raylib.PlaySound(_sound);
    }

    public override void Steer(float volume, float pitch, float side)
    {
        Raylib.SetSoundVolume(_sound, volume);
        Raylib.SetSoundPitch(_sound, pitch);
        Raylib.SetSoundPan(_sound, side);
    }

    public override void Hold(bool isPaused)
    {
        if (isPaused == _isPaused)
            return;
        _isPaused = isPaused;
        if (isPaused)
            Raylib.PauseSound(_sound);
        else
            Raylib.ResumeSound(_sound);
    }

    public override void End()
    {
        Raylib.StopSound(_sound);
        Raylib.UnloadSoundAlias(_sound);
    }
}
