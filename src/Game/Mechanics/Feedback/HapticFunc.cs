namespace Game;

/// <summary>A haptic pulse for authored calls.</summary>
public sealed class HapticFunc : Component
{
    [Serialized]
    private HapticType _hapticType;

    public void OnHapticEvent() => Services.Haptics.Play(_hapticType);
}
