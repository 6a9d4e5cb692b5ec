namespace Engine;

/// <summary>Lets the device tremble in the player's hand.</summary>
public interface IHaptics
{
    bool IsEnabled { get; set; }

    void Play(HapticType type);
}

public enum HapticType
{
    Selection,
    Success,
    Warning,
    Failure,
    LightImpact,
    MediumImpact,
    HeavyImpact,
    RigidImpact,
    SoftImpact,
    None,
}
