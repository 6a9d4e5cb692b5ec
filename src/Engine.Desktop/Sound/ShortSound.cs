/*
 * Plays one instance of a decoded sound, from construction until `End`.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A short sound played from memory; several instances of it can play at once.</summary>
internal sealed class ShortSound : Playback
{
    private readonly Sound _sound;

    public ShortSound(Sound loaded)
    {
        // An alias shares the samples but has its own playback state, so the loaded sound has to
        // outlive it.
        _sound = Raylib.LoadSoundAlias(loaded);
        Raylib.PlaySound(_sound);
    }

    public override void SetMix(float volume, float pitch, float pan)
    {
        Raylib.SetSoundVolume(_sound, volume);
        Raylib.SetSoundPitch(_sound, pitch);
        Raylib.SetSoundPan(_sound, pan);
    }

    public override void End()
    {
        Raylib.StopSound(_sound);
        // Frees only the alias; the samples belong to the loaded sound.
        Raylib.UnloadSoundAlias(_sound);
    }

    protected override void Pause() => Raylib.PauseSound(_sound);

    protected override void Resume() => Raylib.ResumeSound(_sound);
}
