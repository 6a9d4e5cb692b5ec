using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Lets the engine's sounds be heard. Without a sound device it does nothing.</summary>
internal sealed class SoundPlayer : IDisposable
{
    private const float LongestShortSound = 5;
    private readonly Dictionary<AudioClip, Sound> _loaded = [];
    private readonly Dictionary<Voice, Playback> _playbacks = [];
    private readonly List<Voice> _over = [];
    private readonly bool _isReady;

    public SoundPlayer()
    {
        SoundErrors.Silence();
        Raylib.SetAudioStreamBufferSizeDefault(16384);
        Raylib.InitAudioDevice();
        _isReady = Raylib.IsAudioDeviceReady();
        if (!_isReady)
            Log.Info("There is no sound device: the game runs silent");
    }

    /// <summary>Once a frame: starts, steers and ends what is heard as the engine's voices do.</summary>
    public void Play()
    {
        if (!_isReady)
            return;
        foreach (var voice in Sounds.Voices)
            if (voice.Clip.File.Length > 0 && !voice.HasEnded)
                SetMix(voice);
        foreach (var voice in _playbacks.Keys)
            if (voice.HasEnded)
                _over.Add(voice);
        foreach (var voice in _over)
            if (_playbacks.Remove(voice, out var playback))
                playback.End();
        _over.Clear();
    }

    /// <summary>Makes everything wait until the next call to play.</summary>
    public void Hold()
    {
        foreach (var playback in _playbacks.Values)
            playback.SetPaused(true);
    }

    public void Dispose()
    {
        if (!_isReady)
            return;
        foreach (var playback in _playbacks.Values)
            playback.End();
        foreach (var sound in _loaded.Values)
            Raylib.UnloadSound(sound);
        Raylib.CloseAudioDevice();
    }

    private void SetMix(Voice voice)
    {
        if (!_playbacks.TryGetValue(voice, out var playback))
            _playbacks[voice] = playback = Start(voice);
        playback.SetMix(
            voice.Volume * Sounds.Volume,
            Math.Max(0.01f, voice.Source.Pitch),
            0.5f - voice.Source.Side / 2
        );
        playback.SetPaused(voice.IsPaused || Sounds.IsPaused);
    }

    private Playback Start(Voice voice)
    {
        if (voice.Loops || voice.Clip.Length > LongestShortSound)
            return new StreamedSound(voice);
        if (!_loaded.TryGetValue(voice.Clip, out var sound))
            _loaded[voice.Clip] = sound = Raylib.LoadSound(voice.Clip.File);
        return new ShortSound(sound);
    }
}
