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
