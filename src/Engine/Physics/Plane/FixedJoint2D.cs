namespace Engine;

/// <summary>Locks two 2D bodies together.</summary>
public sealed class FixedJoint2D : FixedJoint;
