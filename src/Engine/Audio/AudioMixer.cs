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
}
