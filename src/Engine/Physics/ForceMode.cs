namespace Engine;

/// <summary>How a force is applied.</summary>
public enum ForceMode
{
    /// <summary>A force in newtons, applied for one physics step.</summary>
    Force,

    /// <summary>An acceleration applied for one physics step, ignoring mass.</summary>
    Acceleration,

    /// <summary>An instant impulse, divided by the mass.</summary>
    Impulse,

    /// <summary>An instant velocity change, ignoring mass.</summary>
    VelocityChange,
}

internal static class ForceModes
{
    /// <summary>The velocity change that a unit force causes in a body of the given mass.</summary>
    public static float SpeedFor(this ForceMode mode, float mass) =>
        mode switch
        {
            ForceMode.Force => Time.FixedDelta / mass,
            ForceMode.Acceleration => Time.FixedDelta,
            ForceMode.Impulse => 1 / mass,
            _ => 1,
        };
}
