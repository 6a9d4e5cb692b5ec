namespace Engine;

/// <summary>Exposes the volumes of mixer groups, in decibels, under authored parameter names.</summary>
public sealed class AudioMixer : DataAsset
{
    [Serialized]
    private Dictionary<string, AudioMixerGroup> _volumes = [];

    /// <summary>Returns false for an unknown name.</summary>
    public bool SetFloat(string name, float decibels)
    {
        if (!_volumes.TryGetValue(name, out var group))
            return false;
        group.Volume = decibels <= -80 ? 0 : MathF.Pow(10, decibels / 20);
        return true;
    }

    public bool GetFloat(string name, out float decibels)
    {
        var exists = _volumes.TryGetValue(name, out var group);
        decibels =
            exists && group!.Volume > 0 ? Math.Max(-80, 20 * MathF.Log10(group.Volume))
            : exists ? -80
            : 0;
        return exists;
    }
}
