namespace Vantor;

/// <summary>A play data's blend parameter for its playing mixer.</summary>
internal struct MixerParameter<T>(string kind)
{
    private MixerState<T>? _mixer;

    public T Value { get; private set; }

    public void Unbind() => _mixer = null;

    /// <summary>The first value after a play only binds the mixer; later values are applied to it.</summary>
    public void Set(T value, AnimationState? played)
    {
        Value = value;
        if (_mixer is not null)
            _mixer.Parameter = value;
        else if (played is MixerState<T> mixer)
            _mixer = mixer;
        else
            Log.Error($"AnimPlayData is not MixerState<{kind}>!");
    }
}
