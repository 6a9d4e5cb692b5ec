namespace Engine;

/// <summary>Plays sounds at its position: one clip that can loop, plus any number of one-shots.</summary>
public sealed class AudioSource : Component
{
    /// <summary>The sound that <see cref="Play"/> starts; one-shots bring their own.</summary>
    [Serialized]
    private AudioClip? _clip;

    /// <summary>From 0 to 1, before the group's volume.</summary>
    [Serialized]
    private float _volume = 1;

    [Serialized]
    private float _pitch = 1;

    [Serialized]
    private bool _loops;

    [Serialized]
    private bool _mute;

    /// <summary>Plays the clip whenever the source is enabled.</summary>
    [Serialized]
    private bool _playsOnEnable;

    /// <summary>The mixer group whose volume setting applies.</summary>
    [Serialized]
    private AudioMixerGroup? _group;

    /// <summary>0 is 2D; 1 is fully 3D, attenuated by distance and panned.</summary>
    [Serialized]
    private float _spatialBlend;

    /// <summary>The distance up to which the sound plays at full volume.</summary>
    [Serialized]
    private float _minDistance = 1;

    /// <summary>The distance at which attenuation stops; with linear falloff, the sound is silent there.</summary>
    [Serialized]
    private float _maxDistance = 500;

    /// <summary>Attenuates linearly instead of by inverse distance.</summary>
    [Serialized]
    private bool _linearFall;

    private Voice? _voice;

    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value)
                return;
            Stop();
            _clip = value;
        }
    }

    public float Volume
    {
        get => _volume;
        set => _volume = Math.Clamp(MathUtil.Finite(value, _volume), 0, 1);
    }

    public float Pitch
    {
        get => _pitch;
        set => _pitch = Math.Clamp(MathUtil.Finite(value, _pitch), 0, 3);
    }

    public bool Loops
    {
        get => _loops;
        set => _loops = value;
    }

    public AudioMixerGroup? Group
    {
        get => _group;
        set => _group = value;
    }

    public float SpatialBlend
    {
        get => _spatialBlend;
        set => _spatialBlend = Math.Clamp(value, 0, 1);
    }

    public float MinDistance
    {
        get => _minDistance;
        set => _minDistance = value;
    }

    public float MaxDistance
    {
        get => _maxDistance;
        set => _maxDistance = value;
    }

    public bool LinearFall
    {
        get => _linearFall;
        set => _linearFall = value;
    }

    /// <summary>Whether the clip is playing; one-shots and a paused clip don't count.</summary>
    public bool IsPlaying => _voice is { HasEnded: false, IsPaused: false };

    /// <summary>The playback position in seconds.</summary>
    public float Time
    {
        get => _voice is { HasEnded: false } ? _voice.Time : 0;
        set
        {
            if (_voice is not { HasEnded: false })
                return;
            _voice.Time = Math.Clamp(value, 0, _voice.Clip.Length);
            _voice.SeekCount++;
        }
    }

    /// <summary>False once its own disabled callback, which ends its sounds, can no longer run.</summary>
    private bool CanPlay => IsActiveAndEnabled && !IsClosing;

    /// <summary>The effective volume at the main camera.</summary>
    internal float EffectiveVolume =>
        _mute ? 0 : _volume * (Alive(_group) ? _group.EffectiveVolume : 1) * Attenuation();

    /// <summary>Stereo pan: -1 is left, 1 is right.</summary>
    internal float Pan
    {
        get
        {
            if (_spatialBlend <= 0 || Camera.Main is not { } listener)
                return 0;
            var direction = MathUtil.Normalized(
                listener.Transform.InverseTransformDirection(Transform.Position - listener.Transform.Position)
            );
            return direction.X * _spatialBlend;
        }
    }

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (!Alive(_clip) || !CanPlay)
            return;
        _voice = Sounds.Start(this, _clip, 1, isOneShot: false);
    }

    /// <summary>Plays a clip once without interrupting this source's other sounds.</summary>
    public void PlayOneShot(AudioClip? clip, float volumeScale = 1)
    {
        if (Alive(clip) && CanPlay)
            Sounds.Start(this, clip, Math.Max(0, volumeScale), isOneShot: true);
    }

    /// <summary>Stops the clip; one-shots keep playing.</summary>
    public void Stop()
    {
        _voice?.End();
        _voice = null;
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    /// <summary>Drops the reference to a voice that is about to be reused.</summary>
    internal void Forget(Voice voice)
    {
        if (_voice == voice)
            _voice = null;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_playsOnEnable)
            Play();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        foreach (var voice in Sounds.Voices)
            if (voice.Source == this)
                voice.End();
    }

    private void SetPaused(bool paused)
    {
        if (_voice is not null)
            _voice.IsPaused = paused;
    }

    private float Attenuation()
    {
        if (_spatialBlend <= 0 || Camera.Main is not { } listener)
            return 1;
        var distance = Vector3.Distance(listener.Transform.Position, Transform.Position);
        var near = Math.Max(_minDistance, 0.01f);
        var attenuation = _linearFall
            ? 1 - MathUtil.InverseLerp(near, _maxDistance, distance)
            : near / Math.Clamp(distance, near, Math.Max(near, _maxDistance));
        return 1 + (attenuation - 1) * _spatialBlend;
    }
}
