using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Plays the engine's voices on the audio device. Does nothing when there is no device.</summary>
internal sealed class SoundPlayer : IDisposable
{
    private const float MaxShortSoundSeconds = 5;
    private readonly Dictionary<AudioClip, Sound> _loaded = [];
    private readonly Dictionary<(Voice Voice, long Id), Playback> _playbacks = [];
    private readonly List<(Voice, long)> _ended = [];
    private readonly bool _isReady;

    public SoundPlayer()
    {
        SoundErrors.Silence();
        Raylib.SetAudioStreamBufferSizeDefault(16384);
        Raylib.InitAudioDevice();
        _isReady = Raylib.IsAudioDeviceReady();
        if (!_isReady)
            Log.Info("No audio device found; sound is disabled");
    }

    /// <summary>Called once per frame: starts, updates and stops playbacks to match the engine's voices.</summary>
    public void Play()
    {
        if (!_isReady)
            return;
        foreach (var voice in Sounds.Voices)
            if (voice.Clip.File.Length > 0 && !voice.HasEnded)
                SetMix(voice);
        foreach (var (voice, id) in _playbacks.Keys)
            if (voice.HasEnded || voice.Id != id)
                _ended.Add((voice, id));
        foreach (var key in _ended)
            if (_playbacks.Remove(key, out var playback))
                playback.End();
        _ended.Clear();
    }

    /// <summary>Pauses all playbacks until the next call to <see cref="Play"/>.</summary>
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
        if (!_playbacks.TryGetValue((voice, voice.Id), out var playback))
            _playbacks[(voice, voice.Id)] = playback = Start(voice);
        playback.SetMix(voice.Volume * Sounds.Volume, Math.Max(0.01f, voice.Source.Pitch), 0.5f - voice.Source.Pan / 2);
        playback.SetPaused(voice.IsPaused || Sounds.IsPaused);
    }

    private Playback Start(Voice voice)
    {
        if (voice.Loops || voice.Clip.Length > MaxShortSoundSeconds)
            return new StreamedSound(voice);
        if (!_loaded.TryGetValue(voice.Clip, out var sound))
            _loaded[voice.Clip] = sound = Raylib.LoadSound(voice.Clip.File);
        return new ShortSound(sound);
    }
}
