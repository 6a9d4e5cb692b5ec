namespace Engine;

/// <summary>Plays sounds from its place: one clip that can loop, and any number of one-shots over it.</summary>
public sealed class AudioSource : Component
{
    [Serialized]
    private AudioClip? _clip;

    [Serialized]
    private float _volume = 1;

    [Serialized]
    private float _pitch = 1;

    [Serialized]
    private bool _loops;

    [Serialized]
    private bool _mute;

    [Serialized]
    private bool _playsAtOnce;

    [Serialized]
    private AudioMixerGroup? _group;

    /// <summary>0 sounds the same everywhere, 1 grows quiet with distance and comes from its side.</summary>
    [Serialized]
    private float _spatialBlend;

    /// <summary>Full volume up to here.</summary>
    [Serialized]
    private float _minDistance = 1;

    /// <summary>No quieter from here on; with a linear fall, silent.</summary>
    [Serialized]
    private float _maxDistance = 500;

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

    public bool Mute
    {
        get => _mute;
        set => _mute = value;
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

    /// <summary>Whether the clip plays; one-shots don't count, nor does a paused clip.</summary>
    public bool IsPlaying => _voice is { HasEnded: false, IsPaused: false };

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => _voice is { HasEnded: false } ? _voice.Time : 0;
        set
        {
            if (_voice is not { HasEnded: false })
                return;
            _voice.Time = Math.Clamp(value, 0, _voice.Clip.Length);
            _voice.Jumps++;
        }
    }

    /// <summary>The volume as it is heard by the main camera.</summary>
    internal float Loudness => _mute ? 0 : _volume * (Alive(_group) ? _group.Loudness : 1) * Fall();

    /// <summary>-1 for a sound from the left, 1 from the right.</summary>
    internal float Side
    {
        get
        {
            if (_spatialBlend <= 0 || Camera.Main is not { } ear)
                return 0;
            var way = MathUtil.Normalized(
                ear.Transform.InverseTransformDirection(Transform.Position - ear.Transform.Position)
            );
            return way.X * _spatialBlend;
        }
    }

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (!Alive(_clip) || !IsActiveAndEnabled)
            return;
        _voice = new Voice(this, _clip, 1, isOneShot: false);
        Sounds.Start(_voice);
    }

    /// <summary>Plays a clip once over whatever else sounds here.</summary>
    public void PlayOneShot(AudioClip? clip, float volumeScale = 1)
    {
        if (Alive(clip) && IsActiveAndEnabled)
            Sounds.Start(new Voice(this, clip, Math.Max(0, volumeScale), isOneShot: true));
    }

    /// <summary>Stops the clip; one-shots sound on.</summary>
    public void Stop()
    {
        _voice?.End();
        _voice = null;
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_playsAtOnce)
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

    private float Fall()
    {
        if (_spatialBlend <= 0 || Camera.Main is not { } ear)
            return 1;
        var distance = Vector3.Distance(ear.Transform.Position, Transform.Position);
        var near = Math.Max(_minDistance, 0.01f);
        var received = _linearFall
            ? 1 - MathUtil.InverseLerp(near, _maxDistance, distance)
            : near / Math.Clamp(distance, near, Math.Max(near, _maxDistance));
        return 1 + (received - 1) * _spatialBlend;
    }
}
