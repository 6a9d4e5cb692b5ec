/*
 * Blends several clips by a parameter that lies among their positions. Setting the parameter only
 * marks the weights as outdated; the next read of Length or the next Blend recomputes them through
 * the subclass's ComputeWeights. The base class then normalizes the weights to a sum of 1 and
 * derives the common length from them. Both subclasses lower a clip's weight as the parameter
 * moves from it toward another clip, one along a line and one in a plane.
 */
namespace Engine;

/// <summary>A mixer's clip and its position in the parameter space.</summary>
public sealed class MixerClip<T>
{
    [Serialized]
    private AnimationClip _clip;

    /// <summary>The parameter value at which the clip has full weight.</summary>
    [Serialized]
    private T _at;

    public MixerClip() { }

    public MixerClip(AnimationClip clip, T position) => (_clip, _at) = (clip, position);

    public AnimationClip Clip => _clip;

    public T At => _at;
}

/// <summary>Blends clips by a parameter. The clips are synchronized: their cycles begin and end together.</summary>
public abstract class MixerState<T>(IReadOnlyList<MixerClip<T>> clips) : AnimationState
{
    /// <summary>
    /// Sized once, so the list of clips must keep its count while the state is in use.
    /// </summary>
    private readonly float[] _weights = new float[clips.Count];
    private AnimationRig? _rig;
    private RigTrack[][] _tracks = [];
    private T _parameter;
    private float _length;
    private bool _areWeightsValid;

    public T Parameter
    {
        get => _parameter;
        set
        {
            _parameter = value;
            _areWeightsValid = false;
        }
    }

    public override float Length
    {
        get
        {
            UpdateWeights();
            return _length;
        }
    }

    /// <summary>
    /// The first clip decides for the whole mixer; an empty mixer doesn't loop.
    /// </summary>
    public override bool Loops => Clips.Count > 0 && Clips[0].Clip.Loops;

    protected IReadOnlyList<MixerClip<T>> Clips { get; } = clips;

    internal override void Blend(AnimationRig rig, float weight)
    {
        if (_rig != rig)
            (_rig, _tracks) = (rig, [.. Clips.Select(entry => entry.Clip).Select(rig.Bind)]);
        UpdateWeights();
        for (var i = 0; i < _weights.Length; i++)
            if (_weights[i] > 0.001f)
                Add(rig, Clips[i].Clip, _tracks[i], weight * _weights[i]);
    }

    /// <summary>Computes each clip's weight for the parameter; the weights need not sum to 1.</summary>
    protected abstract void ComputeWeights(T parameter, Span<float> weights);

    private void UpdateWeights()
    {
        if (_areWeightsValid)
            return;
        _areWeightsValid = true;
        _length = 0;
        // The array still holds the previous normalized weights, so an override must write each
        // entry.
        ComputeWeights(_parameter, _weights);
        var sum = 0f;
        foreach (var weight in _weights)
            sum += weight;
        for (var i = 0; i < _weights.Length; i++)
        {
            // If no clip has weight, the first one plays alone, which avoids a division by zero.
            _weights[i] =
                sum > 0 ? _weights[i] / sum
                : i == 0 ? 1
                : 0;
            // Weights of 0.75 and 0.25 on clips of 1 and 2 seconds give a length of 1.25 seconds.
            _length += _weights[i] * Clips[i].Clip.Length;
        }
    }
}

/// <summary>A 1D blend, such as idle, walk and run by speed.</summary>
public sealed class LinearMixerState(IReadOnlyList<MixerClip<float>> clips) : MixerState<float>(clips)
{
    protected override void ComputeWeights(float parameter, Span<float> weights)
    {
        for (var i = 0; i < weights.Length; i++)
        {
            // With clips at 0, 2 and 6 and a parameter of 3, the clip at 2 gets 1 - 1/4 = 0.75,
            // the one at 6 gets 0.25, and the one at 0 falls to -0.5, which is clamped to 0. Clips
            // at the same position skip each other, since their distance would be the divisor.
            var position = Clips[i].At;
            var fraction = 1f;
            for (var other = 0; other < weights.Length; other++)
                if (Clips[other].At != position)
                    fraction = Math.Min(fraction, 1 - (parameter - position) / (Clips[other].At - position));
            weights[i] = Math.Clamp(fraction, 0, 1);
        }
    }
}

/// <summary>A 2D blend, such as strafing by direction and speed.</summary>
public sealed class Vector2MixerState(IReadOnlyList<MixerClip<Vector2>> clips) : MixerState<Vector2>(clips)
{
    protected override void ComputeWeights(Vector2 parameter, Span<float> weights)
    {
        for (var i = 0; i < weights.Length; i++)
        {
            var position = Clips[i].At;
            var fraction = 1f;
            for (var other = 0; other < weights.Length; other++)
            {
                // The projection onto the offset measures how far the parameter has gone toward
                // the other clip. With clips at (0, 0), (1, 0) and (0, 1) and a parameter of (0.5,
                // 0.5), each gets 0.5, which normalizes to a third.
                var offset = Clips[other].At - position;
                if (offset != Vector2.Zero)
                    fraction = Math.Min(
                        fraction,
                        1 - Vector2.Dot(parameter - position, offset) / offset.LengthSquared()
                    );
            }
            weights[i] = Math.Clamp(fraction, 0, 1);
        }
    }
}
