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

    /// <summary>Told how far a clip that moves its root has come in this frame, in the root's own directions.</summary>
    public event Action<Vector3>? RootMoved;

    public AnimationPlayer() => _layers = new AnimationLayerList(this);

    public AnimationLayerList Layers => _layers;

    public IReadOnlyDictionary<object, AnimationState> States => _states;

    /// <summary>Speed of everything that plays here.</summary>
    public float Speed { get; set; } = 1;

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

    public void AnimationTick()
    {
        foreach (var layer in _layers)
            layer.RaiseEvents();
        var seconds = (_isUnscaled ? Time.UnscaledDelta : Time.Delta) * Speed;
        if (seconds == 0 && _rig is not null)
            return;
        Pose(seconds);
    }

    /// <summary>Poses the parts for the time that is set, without letting time pass.</summary>
    public void Pose() => Pose(0);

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
        if (_rig.RootStep != Vector3.Zero)
            RootMoved?.Invoke(_rig.RootStep);
    }
}
