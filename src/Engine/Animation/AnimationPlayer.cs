namespace Engine;

/// <summary>Plays animations on its object's descendants, on any number of layers.</summary>
public class AnimationPlayer : Component, IAnimationTick
{
    /// <summary>Uses unscaled time, so it keeps playing while the game is paused.</summary>
    [Serialized]
    private bool _isUnscaled;

    private readonly Dictionary<object, AnimationState> _states = [];
    private readonly AnimationLayerList _layers;
    private AnimationRig? _rig;

    /// <summary>
    /// Raised after each frame's animation. The player never moves its own object; listeners apply the root motion.
    /// </summary>
    public event Action? RootMoved;

    public AnimationPlayer() => _layers = new AnimationLayerList(this);

    public AnimationLayerList Layers => _layers;

    public IReadOnlyDictionary<object, AnimationState> States => _states;

    /// <summary>Speed multiplier for all states.</summary>
    public float Speed
    {
        get;
        set => field = AnimationState.LimitSpeed(value, field);
    } = 1;

    /// <summary>The root motion's velocity in world space.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>The root motion's angular velocity in world space, in radians per second like a rigidbody's.</summary>
    public Vector3 AngularVelocity { get; private set; }

    public AnimationState Play(AnimationTransition transition) => _layers[0].Play(transition);

    public AnimationState Play(AnimationClip clip, float fadeDuration = 0.2f, FadeMode mode = FadeMode.Continue)
    {
        if (!_states.TryGetValue(clip, out var state))
        {
            state = new ClipTransition(clip).CreateState();
            state.Key = clip;
        }
        return _layers[0].Play(state, fadeDuration, mode);
    }

    public virtual void AnimationTick()
    {
        // A callback may add a layer or destroy this object.
        for (var i = 0; i < _layers.Count; i++)
            _layers[i].RaiseEvents();
        if (IsDestroyed)
            return;
        var seconds = _isUnscaled ? Time.UnscaledDelta : Time.Delta;
        if (seconds == 0 && _rig is not null)
            return;
        Pose(seconds * Speed);
        if (seconds > 0)
            RaiseRootMoved(seconds);
    }

    /// <summary>Applies the pose at the current time without advancing it.</summary>
    public void Pose() => Pose(0);

    /// <summary>
    /// Binds the parts again after the hierarchy has changed. New parts should be in their rest pose.
    /// </summary>
    public virtual void Rebind()
    {
        _rig?.Rest();
        _rig = null;
    }

    internal AnimationState StateOf(AnimationTransition transition, AnimationLayer layer)
    {
        if (!_states.TryGetValue(transition.Key, out var state))
            layer.Attach(state = transition.CreateState());
        return state;
    }

    internal void Remember(AnimationState state)
    {
        if (state.Key is not null)
            _states[state.Key] = state;
    }

    private void Pose(float seconds)
    {
        _rig ??= new AnimationRig(Transform);
        _rig.BeginFrame();
        foreach (var layer in _layers)
            layer.Advance(_rig, seconds);
        _rig.Apply();
    }

    private void RaiseRootMoved(float seconds)
    {
        var step = _rig!.RootStep * (1 / seconds);
        Velocity = Vector3.Transform(step.Translation, Transform.Rotation);
        AngularVelocity = Vector3.Transform(step.Rotation, Transform.Rotation) * MathUtil.Deg2Rad;
        RootMoved?.Invoke();
    }
}
