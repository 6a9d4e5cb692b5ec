using Jitter2.Dynamics;

namespace Engine;

/// <summary>A pair of colliders that touch, from their first contact until they part.</summary>
internal sealed class ContactPair
{
    public Collider A = null!;
    public Collider B = null!;

    /// <summary>The simulation's record of a solid contact; none for triggers.</summary>
    public Arbiter? Arbiter;
    public Vector3 Point;

    /// <summary>Out of B towards A.</summary>
    public Vector3 Normal;

    /// <summary>Of B as seen from A.</summary>
    public Vector3 Velocity;
    public int SeenIn;
    public bool WasNotified;
    public bool IsOver;
    public bool IsSolid;

    /// <summary>Released while it was listed: nobody is told that it is over.</summary>
    public bool IsForgotten => A is null;
}
