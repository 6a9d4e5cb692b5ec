namespace Engine;

/// <summary>A clip of a mixer and where it stands in the range of the parameter.</summary>
public sealed class MixerClip<T>
{
    [Serialized]
    private AnimationClip _clip;

    [Serialized]
    private T _at;

    public MixerClip() { }

    public MixerClip(AnimationClip clip, T at) => (_clip, _at) = (clip, at);

    public AnimationClip Clip => _clip;

    public T At => _at;
}

/// <summary>Blends clips by a parameter. All of them keep step: their cycles begin and end together.</summary>
public abstract class MixerState<T>(IReadOnlyList<MixerClip<T>> clips) : AnimationState
{
    private readonly float[] _weights = new float[clips.Count];
    private AnimationRig? _rig;
    private RigTrack[][] _tracks = [];
    private T _parameter = default!;
    private float _length;
    private bool _isWeighed;

    public T Parameter
    {
        get => _parameter;
        set
        {
            _parameter = value;
            _isWeighed = false;
        }
    }

    public override float Length
    {
        get
        {
            Weigh();
            return _length;
        }
    }

    public override bool Loops => Clips.Count > 0 && Clips[0].Clip.Loops;

    protected IReadOnlyList<MixerClip<T>> Clips { get; } = clips;

    internal override void Blend(AnimationRig rig, float weight)
    {
        if (_rig != rig)
            (_rig, _tracks) = (rig, [.. Clips.Select(entry => entry.Clip).Select(rig.Bind)]);
        Weigh();
        for (var i = 0; i < _weights.Length; i++)
            if (_weights[i] > 0.001f)
                Add(rig, Clips[i].Clip, _tracks[i], weight * _weights[i]);
    }

    /// <summary>Gives each clip its share for the parameter; the shares need not add up to 1.</summary>
    protected abstract void ComputeWeights(T parameter, Span<float> weights);

    private void Weigh()
    {
        if (_isWeighed)
            return;
        _isWeighed = true;
        _length = 0;
        ComputeWeights(_parameter, _weights);
        var sum = 0f;
        foreach (var weight in _weights)
            sum += weight;
        for (var i = 0; i < _weights.Length; i++)
        {
            _weights[i] =
                sum > 0 ? _weights[i] / sum
                : i == 0 ? 1
                : 0;
            _length += _weights[i] * Clips[i].Clip.Length;
        }
    }
}

/// <summary>Clips along a line, such as standing, walking and running by speed.</summary>
public sealed class LinearMixerState(IReadOnlyList<MixerClip<float>> clips) : MixerState<float>(clips)
{
    protected override void ComputeWeights(float parameter, Span<float> weights)
    {
        for (var i = 0; i < weights.Length; i++)
        {
            var at = Clips[i].At;
            var fraction = 1f;
            for (var other = 0; other < weights.Length; other++)
                if (Clips[other].At != at)
                    fraction = Math.Min(fraction, 1 - (parameter - at) / (Clips[other].At - at));
            weights[i] = Math.Clamp(fraction, 0, 1);
        }
    }
}

/// <summary>Clips spread over a plane, such as steps to all sides by direction and speed.</summary>
public sealed class Vector2MixerState(IReadOnlyList<MixerClip<Vector2>> clips) : MixerState<Vector2>(clips)
{
    protected override void ComputeWeights(Vector2 parameter, Span<float> weights)
    {
        for (var i = 0; i < weights.Length; i++)
        {
            var at = Clips[i].At;
            var fraction = 1f;
            for (var other = 0; other < weights.Length; other++)
            {
                var way = Clips[other].At - at;
                if (way != Vector2.Zero)
                    fraction = Math.Min(fraction, 1 - Vector2.Dot(parameter - at, way) / way.LengthSquared());
            }
            weights[i] = Math.Clamp(fraction, 0, 1);
        }
    }
}
