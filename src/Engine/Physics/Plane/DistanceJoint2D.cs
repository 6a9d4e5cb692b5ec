namespace Engine;

/// <summary>Keeps two bodies of the plane at a distance.</summary>
public sealed class DistanceJoint2D : Component;
