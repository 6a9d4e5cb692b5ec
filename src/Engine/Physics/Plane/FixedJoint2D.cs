namespace Engine;

/// <summary>Ties two bodies of the plane together.</summary>
public sealed class FixedJoint2D : Component;
