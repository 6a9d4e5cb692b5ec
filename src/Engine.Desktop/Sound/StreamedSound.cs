/*
 * Streams one voice from construction until `End`, which frees the stream. `SetMix` has to run
 * every frame, because it also refills the audio buffers and follows the voice's seeks and loop
 * flag.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Music and looping sounds, decoded while they play.</summary>
internal sealed class StreamedSound : Playback
{
    private readonly Voice _voice;
    /// <summary>
    /// Not readonly, because `Music` is a struct whose `Looping` is changed in place.
    /// </summary>
    private Music _music;
    private int _seekCount;

    public StreamedSound(Voice voice, Music music)
    {
        (_voice, _music) = (voice, music);
        _music.Looping = voice.Loops;
        Raylib.PlayMusicStream(_music);
        // A voice that has barely begun plays from the start, without a seek.
        if (voice.Time > 0.1f)
            Raylib.SeekMusicStream(_music, voice.Time);
        _seekCount = voice.SeekCount;
    }

    public override void SetMix(float volume, float pitch, float pan)
    {
        // Only a changed count causes a seek; ordinary progress of the voice's time doesn't.
        if (_seekCount != _voice.SeekCount)
            Raylib.SeekMusicStream(_music, _voice.Time);
        _seekCount = _voice.SeekCount;
        _music.Looping = _voice.Loops;
        Raylib.SetMusicVolume(_music, volume);
        Raylib.SetMusicPitch(_music, pitch);
        Raylib.SetMusicPan(_music, pan);
        Raylib.UpdateMusicStream(_music);
    }

    public override void End() => Raylib.UnloadMusicStream(_music);

    protected override void Pause() => Raylib.PauseMusicStream(_music);

    protected override void Resume() => Raylib.ResumeMusicStream(_music);
}
