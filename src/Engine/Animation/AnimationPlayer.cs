namespace Engine;

/// <summary>Plays animations on the parts below its object, on as many layers as are asked for.</summary>
public class AnimationPlayer : Component, IAnimationTick
{
    /// <summary>Goes on at real speed, also while the game's time stands still.</summary>
    [Serialized]
    private bool _isUnscaled;

    private readonly Dictionary<object, AnimationState> _states = [];
    private readonly AnimationLayerList _layers;
    private AnimationRig? _rig;

    /// <summary>After each frame's animation. The player never moves its own object: that is up to whoever listens.</summary>
    public event Action? RootMoved;

    public AnimationPlayer() => _layers = new AnimationLayerList(this);

    public AnimationLayerList Layers => _layers;

    public IReadOnlyDictionary<object, AnimationState> States => _states;

    /// <summary>Speed of everything that plays here.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How fast the clips that move their root want to go, in the world.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>How fast they want to turn, in the world: radians a second about its axis, as bodies count.</summary>
    public Vector3 AngularVelocity { get; private set; }

    public bool IsUnscaled
    {
        get => _isUnscaled;
        set => _isUnscaled = value;
    }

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
        // A callback may ask for a layer that isn't there yet, or end its own figure.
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

    /// <summary>Poses the parts for the time that is set, without letting time pass.</summary>
    public void Pose() => Pose(0);

    /// <summary>Finds the parts anew, after the figure was changed. The new ones should stand at rest.</summary>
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
        Velocity = Vector3.Transform(step.Way, Transform.Rotation);
        AngularVelocity = Vector3.Transform(step.Turn, Transform.Rotation) * MathUtil.Deg2Rad;
        RootMoved?.Invoke();
    }
}
