/*
 * Initialize builds one audio source per entry of Clips; two dictionaries with the same clip names
 * as keys hold each source and the time of its last start. Both PlayClip overloads get the source
 * from FindSource and start it through Play, which refreshes that time. Unknown names are logged
 * and otherwise ignored. On start, it also sets the application's target frame rate and turns
 * vertical sync off.
 */
namespace Drevno;

/// <summary>Plays clips by name, each on an audio source of its own.</summary>
public sealed class AudioManager : SingletonBehaviour<AudioManager>
{
    private const float ShortestInterval = 0.1f;
    private const float SilentDecibels = -80;

    [Serialized]
    public List<AudioC> Clips = [];

    [Serialized]
    public AudioMixerGroup? EffectGroup;

    [Serialized]
    public AudioMixerGroup? ExtraLoudGroup;

    [Serialized]
    public AudioMixer? MainMixer;

    private readonly Dictionary<string, AudioSource> clipsDic = [];
    private readonly Dictionary<string, double> clipsLastPlayedTimes = [];

    /// <summary>Plays the clip at most ten times a second.</summary>
    /// <param name="immadiate">Restart the clip if it is playing.</param>
    public void PlayClip(string name, bool immadiate)
    {
        // The lookup comes first because the time indexer would throw for an unknown name. With
        // immadiate set, calls at 0, 0.05 and 0.12 seconds start the clip at 0 and 0.12.
        if (
            FindSource(name) is { } source
            && Time.Now - clipsLastPlayedTimes[name] >= ShortestInterval
            && (immadiate || !source.IsPlaying)
        )
            Play(name, source);
    }

    /// <summary>Plays the clip unless it is playing.</summary>
    public void PlayClip(string name)
    {
        if (FindSource(name) is { IsPlaying: false } source)
            Play(name, source);
    }

    /// <summary>
    /// Keeps the last start time, so the throttled overload still waits out the interval after a
    /// stop.
    /// </summary>
    public void StopClip(string name) => FindSource(name)?.Stop();

    /// <summary>Sets a mixer parameter, in decibels.</summary>
    public void SetVolume(float value, string parameter) => MainMixer?.SetFloat(parameter, value);

    public void SetVolume(bool value, string parameter) => SetVolume(value ? 0 : SilentDecibels, parameter);

    protected override void Initialize()
    {
        base.Initialize();
        foreach (var clip in Clips)
        {
            // The first entry with a name wins. The time stored here counts as a start, so the
            // throttled overload stays silent for the first 0.1 seconds.
            if (!clipsLastPlayedTimes.TryAdd(clip.Name, Time.Now))
            {
                Log.Error($"Two clips are named {clip.Name}", this);
                continue;
            }
            var source = clipsDic[clip.Name] = SceneObject.AddComponent<AudioSource>();
            source.Clip = clip.AudioClip;
            source.Volume = clip.Volume;
            source.Group = clip.ExtraLoud ? ExtraLoudGroup : EffectGroup;
        }
    }

    protected override void WhenStarted()
    {
        Application.TargetFrameRate = FPSLimiter.FrameRate;
        RenderSettings.VerticalSync = false;
    }

    private AudioSource? FindSource(string name)
    {
        if (!clipsDic.TryGetValue(name, out var source))
            Log.Error($"There is no clip named {name}", this);
        // Null after a failed lookup, which callers must handle.
        return source;
    }

    private void Play(string name, AudioSource source)
    {
        source.Play();
        clipsLastPlayedTimes[name] = Time.Now;
    }

    public sealed class AudioC
    {
        [Serialized]
        public string Name = "";

        /// <summary>Plays through the extra-loud mixer group instead of the effect group.</summary>
        [Serialized]
        public bool ExtraLoud;

        [Serialized]
        public AudioClip AudioClip;

        [Serialized]
        public float Volume = 1;
    }
}
