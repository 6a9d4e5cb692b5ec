namespace Engine;

/// <summary>Keeps two 2D bodies at a fixed distance.</summary>
public sealed class DistanceJoint2D : Component;
