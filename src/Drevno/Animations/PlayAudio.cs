namespace Drevno;

/// <summary>Plays a sound on the animator's object while a state is active.</summary>
public sealed class PlayAudio : AnimatorStateBehaviour
{
    [Serialized]
    private AudioMixerGroup? mixerGroup;

    /// <summary>Without an <see cref="AudioClip"/>, one of these is chosen once.</summary>
    [Serialized]
    public Clip[] AudioClips = [];

    [Serialized]
    public AudioClip? AudioClip;

    /// <summary>An animator bool that must be true; may be empty.</summary>
    [Serialized]
    public string PlayCondition = "";

    /// <summary>Play again as the animation repeats.</summary>
    [Serialized]
    public bool LoopWithAnimation;

    /// <summary>Let the sound itself loop.</summary>
    [Serialized]
    public bool LoopIdle;

    /// <summary>Stop on exit instead of pausing.</summary>
    [Serialized]
    public bool StopSound;

    /// <summary>Start at a random position in the clip.</summary>
    [Serialized]
    public bool RandomStart;

    [Serialized]
    public float Volume;

    [Serialized]
    public float MaxDistance = 25;

    [Serialized]
    public float MinDistance = 1;

    [Serialized]
    public bool LinearRollOff;

    /// <summary>Animation loops per playback of the sound.</summary>
    [Serialized]
    public int LoopRate = 1;

    /// <summary>Minimum seconds between two repeats.</summary>
    [Serialized]
    public float MinTime = 2;

    private AudioSource? audioSource;
    private float timer;
    private int loopCount;
    private double lastPlayedTime;

    private bool IsRested => Time.Now - lastPlayedTime > MinTime;

    /// <summary>Chooses the clip, and finds or adds a source for it on the object.</summary>
    public void Initialize(SceneObject owner)
    {
        if (AudioClip is null)
            (AudioClip, Volume) = AudioClips.GetRandom();
        if (AudioClip is null)
            Log.Error($"An animator state of {owner.Name} has no clip to play", owner);
        audioSource =
            Array.Find(owner.GetComponents<AudioSource>(), source => source.Clip == AudioClip) ?? AddSource(owner);
        if (audioSource.Volume != 0)
            audioSource.Volume = Volume;
        audioSource.Group = mixerGroup;
    }

    public override void OnStateEnter(Animator animator, AnimatorState state)
    {
        if (!Alive(audioSource))
            Initialize(animator.SceneObject);
        if (IsAllowed(animator))
            Start(audioSource!);
        if (RandomStart)
            audioSource!.Time = Rng.Range(0, AudioClip?.Length ?? 0);
        timer = state.Length;
    }

    public override void OnStateUpdate(Animator animator, AnimatorState state)
    {
        if (LoopWithAnimation && (timer -= Time.Delta) <= 0)
        {
            timer = state.Length;
            if (IsAllowed(animator) && ++loopCount >= LoopRate && IsRested)
                Repeat();
        }
        if (LoopIdle && !IsAllowed(animator))
            audioSource?.Pause();
    }

    public override void OnStateExit(Animator animator, AnimatorState state)
    {
        if (StopSound)
            audioSource?.Stop();
        else
            audioSource?.Pause();
    }

    private bool IsAllowed(Animator animator) => PlayCondition.Length == 0 || animator.GetBool(PlayCondition);

    private void Start(AudioSource source)
    {
        if (LoopWithAnimation || StopSound)
            source.Stop();
        if (!LoopWithAnimation)
        {
            source.Resume();
            if (!source.IsPlaying)
                source.Play();
            return;
        }
        if (IsRested && PlayCondition.Length == 0)
            Log.Info($"timer: {Time.Now - lastPlayedTime}", source);
        if (++loopCount <= LoopRate && IsRested)
            Repeat();
    }

    private void Repeat()
    {
        audioSource?.Play();
        (lastPlayedTime, loopCount) = (Time.Now, 0);
    }

    private AudioSource AddSource(SceneObject owner)
    {
        var source = owner.AddComponent<AudioSource>();
        (source.Clip, source.Loops, source.SpatialBlend) = (AudioClip, LoopIdle, 1);
        (source.MinDistance, source.MaxDistance, source.LinearFall) = (MinDistance, MaxDistance, LinearRollOff);
        return source;
    }

    public readonly record struct Clip(AudioClip? AudioClip, float Volume);
}
