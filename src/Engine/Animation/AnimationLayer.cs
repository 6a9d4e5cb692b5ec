namespace Engine;

/// <summary>States that cross-fade with each other, blended over the lower layers.</summary>
public sealed class AnimationLayer
{
    private readonly AnimationPlayer _player;
    private readonly List<AnimationState> _states = [];

    internal AnimationLayer(AnimationPlayer player) => _player = player;

    public float Weight { get; set; } = 1;

    /// <summary>The parts that the layer animates; null for all.</summary>
    public BoneMask? Mask { get; set; }

    /// <summary>Takes the place of <see cref="Mask"/> until the layer plays another animation.</summary>
    public BoneMask? TemporaryMask { get; set; }

    public AnimationState? Current { get; private set; }

    /// <summary>Counts the calls of Play, so that a user can tell whether another has played something since.</summary>
    public int PlayCount { get; private set; }

    /// <summary>Adds a state to the layer at weight 0.</summary>
    public void Attach(AnimationState state)
    {
        if (state.Layer == this)
            return;
        state.Layer?._states.Remove(state);
        state.Layer = this;
        state.Weight = 0;
        _states.Add(state);
        _player.Remember(state);
    }

    /// <summary>Fades a state in and all others out, and returns that state.</summary>
    public AnimationState Play(AnimationState state, float fadeDuration = 0, FadeMode mode = FadeMode.Continue)
    {
        // An idle base layer has nothing to fade from.
        var isFirst = _player.Layers[0] == this && Current is null or { IsPlaying: false };
        TemporaryMask = null;
        PlayCount++;
        Attach(state);
        state.Play(mode == FadeMode.FromStart);
        foreach (var other in _states)
            if (other != state && other.IsPlaying)
                other.FadeTo(0, fadeDuration);
        state.FadeTo(1, isFirst ? 0 : fadeDuration);
        Current = state;
        return state;
    }

    public AnimationState Play(AnimationTransition transition)
    {
        var state = _player.StateOf(transition, this);
        Play(state, transition.FadeDuration, transition.FadeMode);
        transition.Apply(state);
        return state;
    }

    public void Stop()
    {
        foreach (var state in _states)
            state.Stop();
        Current = null;
    }

    internal void RaiseEvents()
    {
        for (var i = 0; i < _states.Count; i++)
            _states[i].RaiseEvents();
    }

    internal void Advance(AnimationRig rig, float seconds)
    {
        foreach (var state in _states)
            state.Advance(seconds);
        if (Weight <= 0)
            return;
        rig.BeginLayer();
        foreach (var state in _states)
            if (state.Weight > 0)
                state.Blend(rig, state.Weight);
        rig.EndLayer(Weight, TemporaryMask ?? Mask);
    }
}
