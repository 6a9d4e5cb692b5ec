namespace Engine;

/// <summary>Turns about one axis.</summary>
public sealed class HingeJoint : Joint;
