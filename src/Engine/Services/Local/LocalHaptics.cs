namespace Engine;

/// <summary>Tells whoever wants to know what a phone would have felt like.</summary>
public sealed class LocalHaptics : IHaptics
{
    public event Action<HapticType>? Played;

    public bool IsEnabled { get; set; } = true;

    public void Play(HapticType type)
    {
        if (IsEnabled && type != HapticType.None)
            Played?.Invoke(type);
    }
}
