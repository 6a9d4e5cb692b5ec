namespace Engine;

/// <summary>How a push counts.</summary>
public enum ForceMode
{
    /// <summary>Newtons that act for one physics step.</summary>
    Force,

    /// <summary>An acceleration that acts for one physics step, whatever the mass.</summary>
    Acceleration,

    /// <summary>All at once, divided by the mass.</summary>
    Impulse,

    /// <summary>All at once, whatever the mass.</summary>
    VelocityChange,
}

internal static class ForceModes
{
    /// <summary>What a push of size one adds to the speed of a body.</summary>
    public static float SpeedFor(this ForceMode mode, float mass) =>
        mode switch
        {
            ForceMode.Force => Time.FixedDelta / mass,
            ForceMode.Acceleration => Time.FixedDelta,
            ForceMode.Impulse => 1 / mass,
            _ => 1,
        };
}
