using System.IO;
using System.Threading;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Plays the engine's voices on the audio device. Does nothing when there is no device.</summary>
internal sealed class SoundPlayer : IDisposable
{
    /// <summary>Leaves headroom for many different sounds at once; without it, the loudest fights would clip.</summary>
    private const float MasterVolume = 0.55f;
    private readonly Dictionary<AudioClip, SoundFile> _files = [];
    private readonly HashSet<AudioClip> _unplayable = [];
    private readonly Dictionary<(Voice Voice, long Id), Playback> _playbacks = [];
    private readonly List<(Voice, long)> _ended = [];
    private readonly bool _isReady;

    public SoundPlayer()
    {
        SoundErrors.Silence();
        Raylib.SetAudioStreamBufferSizeDefault(16384);
        Raylib.InitAudioDevice();
        _isReady = Raylib.IsAudioDeviceReady();
        if (_isReady)
            Raylib.SetMasterVolume(MasterVolume);
        else
            Log.Info("No audio device found; sound is disabled");
    }

    /// <summary>Called once per frame: starts, updates and stops playbacks to match the engine's voices.</summary>
    public void Play()
    {
        if (!_isReady)
            return;
        foreach (var voice in Sounds.Voices)
            if (voice.Clip.File.Length > 0 && !voice.HasEnded && !_unplayable.Contains(voice.Clip))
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
        foreach (var file in _files.Values)
            file.Unload();
        // This never returns when the sound server has died.
        var closing = new Thread(Raylib.CloseAudioDevice) { IsBackground = true };
        closing.Start();
        closing.Join(TimeSpan.FromSeconds(1));
    }

    private void SetMix(Voice voice)
    {
        if (!_playbacks.TryGetValue((voice, voice.Id), out var playback))
        {
            if (Start(voice) is not { } started)
                return;
            _playbacks[(voice, voice.Id)] = playback = started;
        }
        playback.SetMix(voice.Volume * Sounds.Volume, Math.Max(0.01f, voice.Source.Pitch), 0.5f - voice.Source.Pan / 2);
        playback.SetPaused(voice.IsPaused || voice.IsHeld || Sounds.IsPaused);
    }

    /// <summary>Returns null if the clip's file can't be played; it is then skipped from now on.</summary>
    private Playback? Start(Voice voice)
    {
        var clip = voice.Clip;
        var reason = "it is not a valid Ogg Vorbis file";
        try
        {
            if (!_files.TryGetValue(clip, out var file))
                _files[clip] = file = new SoundFile(clip.File);
            if (file.Play(voice) is { } playback)
                return playback;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = error.Message;
        }
        _unplayable.Add(clip);
        Log.Error($"The sound {clip.File} can't be played: {reason}");
        return null;
    }
}
