using Jitter2.Dynamics;

namespace Engine;

/// <summary>Two touching colliders, from their first contact until they separate.</summary>
internal sealed class ContactPair
{
    public Collider A;
    public Collider B;

    /// <summary>The simulation's data for a solid contact; null for triggers.</summary>
    public Arbiter? Arbiter;
    public Vector3 Point;

    /// <summary>Points from B toward A.</summary>
    public Vector3 Normal;

    /// <summary>B's velocity relative to A.</summary>
    public Vector3 Velocity;
    public int SeenIn;
    public bool WasNotified;
    public bool IsOver;
    public bool IsSolid;

    /// <summary>Released while still listed; no exit callback is raised.</summary>
    public bool IsForgotten => A is null;
}
