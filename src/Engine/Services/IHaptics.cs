/*
 * Lets callers request a kind of vibration and switch vibration on or off.
 */
namespace Engine;

/// <summary>Plays vibration feedback.</summary>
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
    /// <summary>
    /// Not the default: an unset HapticType is Selection.
    /// </summary>
    None,
}
