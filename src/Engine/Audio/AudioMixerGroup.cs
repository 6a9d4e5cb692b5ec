namespace Engine;

/// <summary>A group of sounds, such as effects or music, with a volume that multiplies theirs and its parents'.</summary>
public sealed class AudioMixerGroup : DataAsset
{
    [Serialized]
    private float _volume = 1;

    [Serialized]
    private AudioMixerGroup? _parent;

    /// <summary>Its loops keep playing while game time stands still, as music does.</summary>
    [Serialized]
    private bool _ignoresPause;

    public bool IgnoresPause => _ignoresPause;

    public float Volume
    {
        get => _volume;
        set => _volume = Math.Max(0, value);
    }

    /// <summary>The effective volume, multiplied by all parent groups.</summary>
    public float EffectiveVolume => _volume * (Alive(_parent) ? _parent.EffectiveVolume : 1);
}
