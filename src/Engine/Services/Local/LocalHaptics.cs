namespace Engine;

/// <summary>A stand-in that raises an event instead of vibrating.</summary>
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
