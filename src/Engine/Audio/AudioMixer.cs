namespace Engine;

/// <summary>Named numbers that steer groups of sounds: a group's volume in decibels by the name authored for it.</summary>
public sealed class AudioMixer : DataAsset
{
    [Serialized]
    private Dictionary<string, AudioMixerGroup> _volumes = [];

    /// <summary>False for an unknown name.</summary>
    public bool SetFloat(string name, float decibels)
    {
        if (!_volumes.TryGetValue(name, out var group))
            return false;
        group.Volume = decibels <= -80 ? 0 : MathF.Pow(10, decibels / 20);
        return true;
    }

    public bool GetFloat(string name, out float decibels)
    {
        var known = _volumes.TryGetValue(name, out var group);
        decibels =
            known && group!.Volume > 0 ? Math.Max(-80, 20 * MathF.Log10(group.Volume))
            : known ? -80
            : 0;
        return known;
    }
}
