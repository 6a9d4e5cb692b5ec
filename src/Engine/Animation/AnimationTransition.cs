namespace Engine;

/// <summary>What a fade does when its state is already playing.</summary>
public enum FadeMode
{
    /// <summary>Continues from the state's current time.</summary>
    Continue,

    /// <summary>Restarts from the beginning.</summary>
    FromStart,
}

/// <summary>Authored settings for what to play and how to fade to it.</summary>
public abstract class AnimationTransition
{
    /// <summary>Transitions with the same key share a state; when empty, the transition has its own.</summary>
    [Serialized]
    private string _key = "";

    /// <summary>Seconds of cross-fade from what played before.</summary>
    [Serialized]
    private float _fadeDuration = 0.2f;

    [Serialized]
    private FadeMode _fadeMode;

    [Serialized]
    private float _speed = 1;

    [Serialized]
    private List<AnimationEventPoint> _events = [];

    public virtual object Key => _key.Length > 0 ? _key : this;

    /// <summary>
    /// The key of a second state of the same animation (its twin), so that the animation can cross-fade into itself.
    /// </summary>
    public object TwinKey(string suffix) => _key.Length > 0 ? _key + suffix : (this, suffix);

    public float FadeDuration
    {
        get => _fadeDuration;
        set => _fadeDuration = value;
    }

    public FadeMode FadeMode => _fadeMode;

    public abstract AnimationState CreateState();

    /// <summary>Applies the transition's settings to a state before it plays.</summary>
    public virtual void Apply(AnimationState state) => state.Speed = _speed;

    /// <summary>The transition's own events plus its clip's moment event.</summary>
    protected AnimationEvents CreateEvents(AnimationClip? clip) =>
        new(clip is { Moment: > 0 } ? _events.Append(new(AnimationClip.MomentEvent, clip.Moment)) : _events);
}

/// <summary>Plays one clip.</summary>
public sealed class ClipTransition : AnimationTransition
{
    [Serialized]
    private AnimationClip _clip;

    public ClipTransition() { }

    public ClipTransition(AnimationClip clip) => _clip = clip;

    public AnimationClip Clip => _clip;

    public override AnimationState CreateState() => new ClipState(_clip) { Key = Key, Events = CreateEvents(_clip) };
}

/// <summary>Plays a 1D blend of clips.</summary>
public sealed class LinearMixerTransition : AnimationTransition
{
    [Serialized]
    private List<MixerClip<float>> _clips = [];

    public LinearMixerTransition() { }

    public LinearMixerTransition(params MixerClip<float>[] clips) => _clips = [.. clips];

    public override AnimationState CreateState() =>
        new LinearMixerState(_clips) { Key = Key, Events = CreateEvents(null) };
}

/// <summary>Plays a 2D blend of clips.</summary>
public sealed class Vector2MixerTransition : AnimationTransition
{
    [Serialized]
    private List<MixerClip<Vector2>> _clips = [];

    public Vector2MixerTransition() { }

    public Vector2MixerTransition(params MixerClip<Vector2>[] clips) => _clips = [.. clips];

    public override AnimationState CreateState() =>
        new Vector2MixerState(_clips) { Key = Key, Events = CreateEvents(null) };
}
